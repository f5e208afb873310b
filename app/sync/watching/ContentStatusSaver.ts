/*
 * Writes watch statuses to the content status table by mapping field names to column names. One
 * method takes full local rows, the other takes the server's response as `readContentStatuses`
 * yields it.
 */
import { type Infer, read } from "@/api/responseReaders";
import { TABLES } from "@/database/schema/TABLES";
import type { DatabaseInsertHelper } from "@/database/writing/DatabaseInsertHelper";
import type { ContentStatusType } from "./ContentStatusFetcher";

/**
 * Only the ID is required. The other fields may be missing, and ContentStatusFetcher fills them in
 * before the sync unit saves.
 */
const readContentStatus = read.record(
  { content_id: read.number },
  { lesson_watch_status: read.number, progress_count: read.number, watch_status: read.number },
);
export const readContentStatuses = read.record({}, { actions: read.list(readContentStatus) });

export class ContentStatusSaver {
  constructor(private readonly insertHelper: DatabaseInsertHelper) {}

  async save(rows: readonly ContentStatusType[]): Promise<void> {
    await this.insertHelper.insertWithMap(
      TABLES.CONTENT_STATUS,
      {
        id: "pk",
        is_watched: "is_watched",
        is_lesson_watched: "is_lesson_watched",
        watch_count: "watch_count",
        watch_status: "watch_status",
        previous_strength: "prev_strength",
      },
      rows,
    );
  }

  /**
   * The server's `watch_status` goes into the column `is_watched`. The local columns
   * `watch_status` and `prev_strength` get no value from here.
   */
  async saveFromServer({ actions = [] }: Infer<typeof readContentStatuses>): Promise<void> {
    await this.insertHelper.insertWithMap(
      TABLES.CONTENT_STATUS,
      {
        content_id: "pk",
        lesson_watch_status: "is_lesson_watched",
        progress_count: "watch_count",
        watch_status: "is_watched",
      },
      actions,
    );
  }
}
