/*
 * Loads a learner's row from the current database by id. The query selects each column under the
 * name of a UserRow property, so the row can be used as a UserRow without any mapping.
 */
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { SQL } from "@/database/queries/SQL";
import { ALIAS } from "@/database/schema/ALIAS";
import { TABLES } from "@/database/schema/TABLES";
import type { SelectBuilder } from "@/database/sql/SelectBuilder";

interface UserRow {
  id: number;
  level: number;
  email: string;
  name: string;
  role: string;
}

const { TABLE, ID, LEVEL, EMAIL, NAME, ROLE } = ALIAS.USER;
/**
 * Typed by the keys of UserRow, so a property added there doesn't compile until it has a column
 * here.
 */
const FIELDS: Record<keyof UserRow, string> = {
  id: ID,
  level: LEVEL,
  email: EMAIL,
  name: NAME,
  role: ROLE,
};

class SQLUserData extends SQL<UserRow> {
  constructor(private readonly id: number) {
    super();
  }

  override getSQL(): SelectBuilder {
    const query = this.createSQL().from(TABLES.USER, TABLE).where(`${ID} = ?`, this.id).limit(1);
    for (const [label, column] of Object.entries(FIELDS)) query.field(column, label);
    return query;
  }
}

export class UserFetcher {
  /** Undefined if the learner has no row in the database of the current language pair. */
  loadUser(id: number): Promise<UserRow | undefined> {
    return CurrentDatabase.getRow(new SQLUserData(id).toSqlString());
  }
}
