/*
 * Replaces the stored progress with the server's. Each kind of item has its own ID column in the
 * same table, so the kinds are inserted one after another once the table has been cleared.
 */
import { TABLES } from "@/database/schema/TABLES";
import type { DatabaseInsertHelper } from "@/database/writing/DatabaseInsertHelper";
import type { DatabaseTableManager } from "@/database/writing/DatabaseTableManager";
import type { ServerProgress } from "../listeners/ProgressRefresher";

export interface ProgressAnswer {
  data: ServerProgress;
}

/** The server calls a course "playlist", and the learner's own playlist "user-playlist". */
const COLUMNS_OF_KINDS: Record<string, string> = {
  content: "content",
  flashcard: "flashcard",
  playlist: "course",
  "user-playlist": "playlist",
};

/** Replaces all progress by what the server has reckoned. */
export class ProgressSaver {
  constructor(
    private readonly insertHelper: DatabaseInsertHelper,
    private readonly tableManager: DatabaseTableManager,
  ) {}

  async saveFromServer({ data }: ProgressAnswer): Promise<void> {
    // An answer without any kinds leaves the table untouched. One with kinds but empty lists does
    // clear it.
    if (!data || Object.keys(data).length === 0) return;
    await this.tableManager.clearTable(TABLES.PROGRESS);
    // Kinds that aren't in the map are skipped. An entry with ID 7 under "playlist" becomes a row
    // with 7 in `course`.
    for (const [kind, column] of Object.entries(COLUMNS_OF_KINDS)) {
      await this.insertHelper.insertFields(
        TABLES.PROGRESS,
        [column, "learned", "strength"],
        (data[kind] ?? []).map(({ id, learned, strength }) => [id, learned, strength]),
      );
    }
  }
}
