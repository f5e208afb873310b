import { ProgressStore } from "@/core/stores/ProgressStore";
import { CurrentDatabase } from "../CurrentDatabase";
import type { ProgressRow } from "./ProgressSqlFieldWrapper";
import { SQLProgressAll } from "./SQLProgressAll";

type Field = keyof Omit<ProgressRow, "id">;

/** The first field with a value tells what kind of item a row belongs to. */
const FIELDS: readonly Field[] = [
  "courseId",
  "contentId",
  "flashcardId",
  "playlistId",
  "learned",
  "strength",
];

const KINDS: Partial<Record<Field, string>> = {
  courseId: "course",
  contentId: "content",
  flashcardId: "flashcard",
  playlistId: "playlist",
};

const UNKNOWN_ITEM = "0-0";

/** Keeps what screens show of the learner's progress in step with the database. */
export class ProgressManager {
  fetchAll(): Promise<ProgressRow[]> {
    return CurrentDatabase.getList<ProgressRow>(new SQLProgressAll().toSqlString());
  }

  async refreshStore(): Promise<void> {
    const rows = await this.fetchAll();
    const entries = rows.map((row) => {
      const { learned, strength } = row;
      return [this.getKeyFromItem(row), { learned, strength }];
    });
    ProgressStore.getState().setProgress(Object.fromEntries(entries));
  }

  getKeyFromItem(row: ProgressRow): string {
    const field = this.getNonNullFieldName(row);
    const kind = field && KINDS[field];
    return kind ? `${kind}-${row[field]}` : UNKNOWN_ITEM;
  }

  getNonNullFieldName(row: ProgressRow): Field | null {
    return FIELDS.find((field) => row[field] !== null) ?? null;
  }
}
