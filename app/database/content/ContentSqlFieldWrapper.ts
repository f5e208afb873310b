/*
 * Names the columns that a content query returns, so that its rows have the shape of
 * `ContentType`. Queries create the wrapper and let it add the fields.
 */
import { LabelledFields, textField } from "../queries/LabelledFields";
import { ALIAS } from "../schema/ALIAS";
import { VALUES } from "../schema/VALUES";
import type { ContentType } from "./ContentType";

const { CONTENT } = ALIAS;

/**
 * The `Record` type makes a property of `ContentType` without an expression a compile error.
 * `entityType` is a constant text, not a column.
 */
const FIELDS: Record<keyof ContentType, string> = {
  id: CONTENT.ID,
  type: CONTENT.TYPE,
  durationHMS: CONTENT.DURATION_HMS,
  duration: CONTENT.DURATION_SEC,
  downloaded: CONTENT.IS_DOWNLOADED,
  description: CONTENT.DESCRIPTION,
  featuredCount: CONTENT.FEATURED_WORDS,
  title: CONTENT.TITLE,
  entityType: textField(VALUES.CONTENT),
  difficulty: CONTENT.DIFFICULTY,
  youtubeId: CONTENT.YOUTUBE_ID,
  lessonId: CONTENT.LESSON_ID,
  published: CONTENT.PUBLIC,
  startPosition: CONTENT.START_SEC,
};

export class ContentSqlFieldWrapper extends LabelledFields {
  constructor() {
    super(FIELDS);
  }
}
