/*
 * Selects the progress rows of all items, without a filter or an order, with columns labelled as
 * in `ProgressRow`.
 */
import { SQL } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import { ProgressSqlFieldWrapper } from "./ProgressSqlFieldWrapper";

export class SQLProgressAll extends SQL {
  override getSQL(): SelectBuilder {
    const query = this.createSQL().from(TABLES.PROGRESS, ALIAS.PROGRESS.TABLE);
    return new ProgressSqlFieldWrapper().addFields(query);
  }
}
