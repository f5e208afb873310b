/*
 * Reads watch statuses from the device's database and shapes them for the server. Two paths share
 * one query by ID: the items queued in the change log become the statuses to send, and the
 * statuses that the server has told are merged with the local ones before they are saved. This
 * code only reads; ContentStatusSyncUnit clears the queue and has the merged statuses saved.
 */
import { CurrentDatabase } from "@/database/CurrentDatabase";
import type { OfflineContentFetcher } from "@/database/changeLog/OfflineContentFetcher";
import { LabelledFields, SQLExploreAbstract, type SqlFieldWrapper } from "@/database/queries/SQL";
import { ALIAS } from "@/database/schema/ALIAS";
import { TABLES } from "@/database/schema/TABLES";
import type { SelectBuilder } from "@/database/sql/SelectBuilder";

const { CONTENT_STATUS } = ALIAS;

/** What the learner has watched of an item. Flags are 1 or 0. */
export interface ContentStatusType {
  id: number;
  is_watched: number;
  is_lesson_watched: number | null;
  watch_count: number;
  watch_status: number | null;
  previous_strength: number | null;
}

/**
 * The record type demands a column for each field of ContentStatusType, so a field added there
 * without a column here doesn't compile.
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

export class SQLContentStatusesByIds extends SQLExploreAbstract<ContentStatusType> {
  constructor(private readonly ids: readonly number[]) {
    super();
  }

  override getFieldWrapper(): SqlFieldWrapper {
    return new ContentStatusSqlFieldWrapper();
  }

  override getSQL(): SelectBuilder {
    return this.createSQL()
      .from(TABLES.CONTENT_STATUS, ALIAS.CONTENT_STATUS.TABLE)
      .where(`${ALIAS.CONTENT_STATUS.ID} IN (?)`, this.ids);
  }
}

/** The name of the change log's queue for items that were watched. */
export const CONTENT_STATUS_QUEUE = "contentStatus";

/**
 * The names differ from the local ones: `progress_count` carries the local `watch_count`, and
 * `watch_status` is derived from `is_watched`, not from the local `watch_status`.
 */
export interface ServerContentStatus {
  content_id: number;
  lesson_watch_status: number;
  progress_count: number;
  watch_status: number;
}

/** The server may leave out fields that it has never received. */
type ToldContentStatus = Pick<ServerContentStatus, "content_id"> & Partial<ServerContentStatus>;

export class ContentStatusFetcher {
  constructor(private readonly database = CurrentDatabase) {}

  /**
   * Queued items that have no status row are left out, because the query returns only rows that
   * exist.
   */
  async fetchNotSyncedStatusesForServer(
    changeLog: OfflineContentFetcher,
  ): Promise<(ServerContentStatus & { in_progress: number })[]> {
    const queued = await changeLog.getData(CONTENT_STATUS_QUEUE);
    return this.fetchForServer(queued.map(({ object_id }) => object_id));
  }

  /** Adds what was watched on this device to the server's statuses, so that it stays watched. */
  async addWatchedHere(told: readonly ToldContentStatus[]): Promise<ServerContentStatus[]> {
    // The result has one entry for each told status, in the same order. Items that the server
    // didn't mention aren't added.
    const statuses = await this.fetchForServer(told.map(({ content_id }) => content_id));
    const here = new Map(statuses.map((status) => [status.content_id, status]));
    return told.map((status) => {
      // Takes the larger value of each field, and counts a missing one as 0. If the server tells a
      // progress count of 3 and no watch status, and this device has a count of 2 and has watched
      // the item, the result is 3 and 1.
      const most = (name: keyof ServerContentStatus) =>
        Math.max(status[name] ?? 0, here.get(status.content_id)?.[name] ?? 0);
      return {
        content_id: status.content_id,
        lesson_watch_status: most("lesson_watch_status"),
        progress_count: most("progress_count"),
        watch_status: most("watch_status"),
      };
    });
  }

  /**
   * A null `is_lesson_watched` becomes 0, so that the merge and the server get numbers.
   */
  private async fetchForServer(ids: readonly number[]) {
    const statuses = await this.database.getList(new SQLContentStatusesByIds(ids).toSqlString());
    return statuses.map((status) => ({
      content_id: status.id,
      in_progress: status.is_watched,
      lesson_watch_status: status.is_lesson_watched ?? 0,
      progress_count: status.watch_count,
      watch_status: status.is_watched ? 1 : 0,
    }));
  }
}
