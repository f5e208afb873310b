/*
 * Adds the learner's sync date columns to a query, under their labels.
 */
import { LabelledFields } from "@/database/queries/LabelledFields";
import { SYNC_DATE_COLUMNS } from "./syncDateColumns";

export class LastSyncDateSqlFieldWrapper extends LabelledFields {
  constructor() {
    super(SYNC_DATE_COLUMNS);
  }
}
