import { ALIAS } from "../schema/ALIAS";
import type { SelectBuilder } from "../sql/SelectBuilder";

const { OBJECT_ID, ENTITY_TYPE, TYPE, FLAG, DATE, ADDITIONAL } = ALIAS.OFFLINE_LIST;

/** One edit of a list, as it goes to the server. */
export interface OfflineListType {
  /** The list: "favorite", "now-learning", "playlist" or "playlist-item". */
  type: string;
  id: number;
  /** The number of the item's kind. */
  entity_type: number;
  /** The playlist's UUID, where there is one. */
  additional: string | null;
  /** 1 when something was added, 0 when it was removed. */
  flag: number;
  /** Seconds since the epoch. */
  date: number;
}

export class OfflineListSqlFieldWrapper {
  addFields(query: SelectBuilder): SelectBuilder {
    return query
      .field(TYPE, "type")
      .field(OBJECT_ID, "id")
      .field(ENTITY_TYPE, "entity_type")
      .field(ADDITIONAL, "additional")
      .field(FLAG, "flag")
      .field(DATE, "date");
  }
}
