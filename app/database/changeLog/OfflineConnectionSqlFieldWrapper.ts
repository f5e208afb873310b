import { ALIAS } from "../schema/ALIAS";
import type { SelectBuilder } from "../sql/SelectBuilder";

/** One object whose state has to go to the server. */
export interface OfflineConnectionType {
  /** The queue, as "contentStatus". */
  type: string;
  object_id: number;
  date: number;
}

export class OfflineConnectionSqlFieldWrapper {
  addFields(query: SelectBuilder): SelectBuilder {
    const { TYPE, OBJECT_ID, DATE } = ALIAS.OFFLINE_CONNECTION;
    return query.field(TYPE, "type").field(OBJECT_ID, "object_id").field(DATE, "date");
  }
}
