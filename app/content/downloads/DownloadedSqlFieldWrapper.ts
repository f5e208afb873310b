/*
 * Ties the properties of a downloaded item to columns of `DOWNLOADED` and hands the map to
 * `LabelledFields`.
 */
import { LabelledFields } from "@/database/queries/LabelledFields";
import { ALIAS } from "@/database/schema/ALIAS";

const { DOWNLOADED } = ALIAS;

/** What the learner keeps on the device. */
export interface DownloadedType {
  id: number;
  type: string;
  object_id: number;
  status: number;
  date: number;
}

/**
 * The `Record` type makes the compiler reject a property without a column.
 */
const FIELDS: Record<keyof DownloadedType, string> = {
  id: DOWNLOADED.ID,
  type: DOWNLOADED.TYPE,
  object_id: DOWNLOADED.OBJECT_ID,
  status: DOWNLOADED.STATUS,
  date: DOWNLOADED.DATE,
};

export class DownloadedSqlFieldWrapper extends LabelledFields {
  constructor() {
    super(FIELDS);
  }
}
