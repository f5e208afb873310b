import { CurrentDatabase } from "@/database/CurrentDatabase";
import type { OfflineContentFetcher } from "@/database/changeLog/OfflineContentFetcher";
import type { ContentStatusType } from "./ContentStatusType";
import { SQLContentStatusesByIds } from "./SQLContentStatusesByIds";

/** The queue of contents whose watching the server hasn't heard of. */
export const CONTENT_STATUS_QUEUE = "contentStatus";

export interface ServerContentStatus {
  content_id: number;
  lesson_watch_status: number;
  progress_count: number;
  watch_status: number;
}

export class ContentStatusFetcher {
  async fetchNotSyncedStatusesForServer(
    changeLog: OfflineContentFetcher,
  ): Promise<(ServerContentStatus & { in_progress: number })[]> {
    const queued = await changeLog.getData(CONTENT_STATUS_QUEUE);
    const query = new SQLContentStatusesByIds(queued.map(({ object_id }) => object_id));
    const statuses = await CurrentDatabase.getList<ContentStatusType>(query.toSqlString());
    return statuses.map((status) => ({
      content_id: status.id,
      in_progress: status.is_watched,
      lesson_watch_status: status.is_lesson_watched ?? 0,
      progress_count: status.watch_count,
      watch_status: status.is_watched ? 1 : 0,
    }));
  }
}
