import { LabelledFields } from "../queries/LabelledFields";
import { ALIAS } from "../schema/ALIAS";

const { TYPE, OBJECT_ID, DATE } = ALIAS.OFFLINE_CONNECTION;

/** One object whose state has to go to the server. */
export interface OfflineConnectionType {
  /** The queue, as "contentStatus". */
  type: string;
  object_id: number;
  date: number;
}

const FIELDS: Record<keyof OfflineConnectionType, string> = {
  type: TYPE,
  object_id: OBJECT_ID,
  date: DATE,
};

export class OfflineConnectionSqlFieldWrapper extends LabelledFields {
  constructor() {
    super(FIELDS);
  }
}
