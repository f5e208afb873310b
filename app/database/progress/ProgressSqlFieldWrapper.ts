/*
 * Describes a progress row and maps its properties to the columns of the progress alias, so that
 * queries return rows of this shape.
 */
import { LabelledFields } from "../queries/LabelledFields";
import { ALIAS } from "../schema/ALIAS";

const { PROGRESS } = ALIAS;

/** A row belongs to one item, so that all ids but one are null. */
export interface ProgressRow {
  id: number;
  courseId: number | null;
  contentId: number | null;
  flashcardId: number | null;
  playlistId: number | null;
  learned: number;
  strength: number;
}

/**
 * A property added to `ProgressRow` needs an expression here too, or the code doesn't compile.
 */
const FIELDS: Record<keyof ProgressRow, string> = {
  id: PROGRESS.ID,
  courseId: PROGRESS.COURSE_ID,
  contentId: PROGRESS.CONTENT_ID,
  flashcardId: PROGRESS.FLASHCARD_ID,
  playlistId: PROGRESS.PLAYLIST_ID,
  learned: PROGRESS.LEARNED,
  strength: PROGRESS.STRENGTH,
};

export class ProgressSqlFieldWrapper extends LabelledFields {
  constructor() {
    super(FIELDS);
  }
}
