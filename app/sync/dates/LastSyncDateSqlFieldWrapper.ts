import type { SelectBuilder } from "@/database/sql/SelectBuilder";
import { SYNC_DATE_COLUMNS } from "./syncDateColumns";

export class LastSyncDateSqlFieldWrapper {
  addFields(query: SelectBuilder): SelectBuilder {
    for (const [label, column] of Object.entries(SYNC_DATE_COLUMNS)) query.field(column, label);
    return query;
  }
}
