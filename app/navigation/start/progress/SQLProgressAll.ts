/*
 * Builds a query over the progress table under its alias, lets `ProgressSqlFieldWrapper` add the
 * fields, and sets no condition of its own.
 */
import { SQL } from "@/database/queries/SQL";
import { ALIAS } from "@/database/schema/ALIAS";
import { TABLES } from "@/database/schema/TABLES";
import type { SelectBuilder } from "@/database/sql/SelectBuilder";
import { ProgressSqlFieldWrapper } from "./ProgressSqlFieldWrapper";

export class SQLProgressAll extends SQL {
  override getSQL(): SelectBuilder {
    const query = this.createSQL().from(TABLES.PROGRESS, ALIAS.PROGRESS.TABLE);
    return new ProgressSqlFieldWrapper().addFields(query);
  }
}
