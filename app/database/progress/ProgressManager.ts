/*
 * Loads the learner's progress with all items and puts it into the store under tags such as
 * "course-7". `refreshStore` drives the work: it fetches the rows, derives a tag from the ID
 * column that is filled, and hands the whole map to `setProgress` at once.
 */
import { ProgressStore } from "@/core/stores/ProgressStore";
import { CurrentDatabase } from "../CurrentDatabase";
import { LabelledFields, SQL } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";

const { PROGRESS } = ALIAS;

/** The learner's progress with one item. The ID columns for other kinds of items are null. */
export interface ProgressRow {
  id: number;
  courseId: number | null;
  contentId: number | null;
  flashcardId: number | null;
  playlistId: number | null;
  learned: number;
  strength: number;
}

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

export class SQLProgressAll extends SQL<ProgressRow> {
  override getSQL(): SelectBuilder {
    const query = this.createSQL().from(TABLES.PROGRESS, ALIAS.PROGRESS.TABLE);
    return new ProgressSqlFieldWrapper().addFields(query);
  }
}

type Field = keyof Omit<ProgressRow, "id">;

/** The first field that isn't null determines what kind of item a row belongs to. */
const KIND_FIELDS: readonly Field[] = [
  "courseId",
  "contentId",
  "flashcardId",
  "playlistId",
  "learned",
  "strength",
];

/**
 * `learned` and `strength` have no entry, so a row without any item ID ends up as `UNKNOWN_ITEM`.
 */
const KINDS: Partial<Record<Field, string>> = {
  courseId: "course",
  contentId: "content",
  flashcardId: "flashcard",
  playlistId: "playlist",
};

const UNKNOWN_ITEM = "0-0";

/** Copies the learner's progress from the database to `ProgressStore`, where pages read it. */
export class ProgressManager {
  fetchAll(): Promise<ProgressRow[]> {
    return CurrentDatabase.getList(new SQLProgressAll().toSqlString());
  }

  async refreshStore(): Promise<void> {
    const rows = await this.fetchAll();
    const entries = rows.map((row) => {
      const { learned, strength } = row;
      return [this.getKeyFromItem(row), { learned, strength }];
    });
    // If two rows have the same tag, the later one wins. That includes rows tagged `UNKNOWN_ITEM`.
    ProgressStore.getState().setProgress(Object.fromEntries(entries));
  }

  /**
   * With course 7 and content 12 the tag is "course-7", as `courseId` comes first in
   * `KIND_FIELDS`. With just flashcard 3 it is "flashcard-3".
   */
  getKeyFromItem(row: ProgressRow): string {
    const field = this.getNonNullFieldName(row);
    const kind = field && KINDS[field];
    return kind ? `${kind}-${row[field]}` : UNKNOWN_ITEM;
  }

  getNonNullFieldName(row: ProgressRow): Field | null {
    // Compares with null because 0 is a valid ID. An undefined field would count as filled, so the
    // query has to return every ID column.
    return KIND_FIELDS.find((field) => row[field] !== null) ?? null;
  }
}
