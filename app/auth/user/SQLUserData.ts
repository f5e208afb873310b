/*
 * Builds the query for the single user row with the given id, which is bound as a parameter, and
 * leaves the choice of columns and their labels to UserSqlFieldWrapper.
 */
import { SQL } from "@/database/queries/SQL";
import { ALIAS } from "@/database/schema/ALIAS";
import { TABLES } from "@/database/schema/TABLES";
import type { SelectBuilder } from "@/database/sql/SelectBuilder";
import { UserSqlFieldWrapper } from "./UserSqlFieldWrapper";

export class SQLUserData extends SQL {
  constructor(private readonly id: number) {
    super();
  }

  override getSQL(): SelectBuilder {
    const { TABLE, ID } = ALIAS.USER;
    const query = this.createSQL().from(TABLES.USER, TABLE).where(`${ID} = ?`, this.id).limit(1);
    return new UserSqlFieldWrapper().addFields(query);
  }
}
