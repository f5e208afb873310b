/*
 * Records a view in three steps: it saves the new status and a queue entry in one transaction,
 * signals the change through `WatchingStore`, and then asks for a sync. If the transaction fails,
 * the later steps don't run.
 */
import { ErrorManager } from "@/api/ErrorManager";
import { LogTag } from "@/core/shared/LogTag";
import { WatchingStore } from "@/core/stores/reloadFlags";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { OfflineConnectionSaver } from "@/database/changeLog/OfflineConnectionSaver";
import { inTransaction } from "@/sync/inTransaction";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { SyncUnit } from "@/sync/SyncUnit";
import {
  CONTENT_STATUS_QUEUE,
  type ContentStatusType,
  SQLContentStatusesByIds,
} from "@/sync/watching/ContentStatusFetcher";
import { ContentStatusSaver } from "@/sync/watching/ContentStatusSaver";

/** Records that the learner has watched an item or its lesson. */
export class ContentStatusManager {
  constructor(private readonly contentId: number) {}

  getCurrentStatus(): Promise<ContentStatusType | undefined> {
    const query = new SQLContentStatusesByIds([this.contentId]);
    return CurrentDatabase.getRow(query.toSqlString());
  }

  /** Marks the item or its lesson as watched. `watch_count` only counts the item itself. */
  async markAsWatched(is_lesson_watched = false): Promise<void> {
    try {
      await inTransaction(async ({ inserter }) => {
        // Read inside the transaction, so that a simultaneous view can't be lost: with a count of
        // 2, two calls give 3 and then 4. The spreads below keep the columns that aren't changed.
        const status = (await this.getCurrentStatus()) ?? neverWatched(this.contentId);
        await new ContentStatusSaver(inserter).save([
          is_lesson_watched
            ? { ...status, is_lesson_watched: 1 }
            : { ...status, is_watched: 1, watch_count: (status.watch_count ?? 0) + 1 },
        ]);
        // Saved together with the status, so a changed status doesn't lack its queue entry.
        await new OfflineConnectionSaver().add(this.contentId, CONTENT_STATUS_QUEUE);
      });
      WatchingStore.getState().touch("watched");
      await SynchronizeManager.getInstance().syncUnit(SyncUnit.CONTENT_STATUS);
    } catch (error) {
      // The error isn't thrown again, so callers can't tell that it failed. If only the sync
      // failed, the saved view remains.
      new ErrorManager(error).log([LogTag.PLAYER]);
    }
  }
}

/**
 * Starting values for an item without a stored status.
 */
const neverWatched = (id: number): ContentStatusType => ({
  id,
  is_watched: 0,
  is_lesson_watched: 0,
  watch_count: 0,
  watch_status: 0,
  previous_strength: null,
});
