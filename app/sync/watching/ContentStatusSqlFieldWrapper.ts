/*
 * Labels the columns of the content status table with the field names of ContentStatusType.
 */
import { LabelledFields } from "@/database/queries/LabelledFields";
import { ALIAS } from "@/database/schema/ALIAS";
import type { ContentStatusType } from "./ContentStatusType";

const { CONTENT_STATUS } = ALIAS;

/**
 * The record type makes a missing or misspelt field a compile error, so both lists of names stay
 * in step.
 */
const FIELDS: Record<keyof ContentStatusType, string> = {
  id: CONTENT_STATUS.ID,
  is_watched: CONTENT_STATUS.IS_WATCHED,
  is_lesson_watched: CONTENT_STATUS.IS_LESSON_WATCHED,
  watch_count: CONTENT_STATUS.WATCH_COUNT,
  watch_status: CONTENT_STATUS.WATCH_STATUS,
  previous_strength: CONTENT_STATUS.PREVIOUS_STRENGTH,
};

export class ContentStatusSqlFieldWrapper extends LabelledFields {
  constructor() {
    super(FIELDS);
  }
}
