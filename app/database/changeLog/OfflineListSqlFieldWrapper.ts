import { LabelledFields } from "../queries/LabelledFields";
import { ALIAS } from "../schema/ALIAS";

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

const FIELDS: Record<keyof OfflineListType, string> = {
  type: TYPE,
  id: OBJECT_ID,
  entity_type: ENTITY_TYPE,
  additional: ADDITIONAL,
  flag: FLAG,
  date: DATE,
};

export class OfflineListSqlFieldWrapper extends LabelledFields {
  constructor() {
    super(FIELDS);
  }
}
