/*
 * Downloads the learner's assignments and writes them to the database. The unit supplies the
 * request, the reader and the interval, while the base class does the rest of the syncing. The
 * saver takes a parsed response, and the `Response` type keeps both in step.
 */
import { type Infer, read } from "@/api/responseReaders";
import { DateUnit } from "@/core/helpers/DateManager";
import { TABLES } from "@/database/schema/TABLES";
import type { DatabaseInsertHelper } from "@/database/writing/DatabaseInsertHelper";
import type { DatabaseRemoveHelper } from "@/database/writing/DatabaseRemoveHelper";
import { ApiAccessUserList } from "../requests/ApiAccessList";
import { SyncUnit } from "../SyncUnit";
import { DownloadingSyncUnit } from "../units/DownloadingSyncUnit";

/**
 * Shared by both lists, because a removal names its item by the same two fields as an addition.
 */
const item = { id: read.number, type: read.text };
const readResponse = read.record({
  actions: read.record({
    add: read.list(read.record(item, { due: read.number, added: read.number })),
    remove: read.list(read.record(item)),
  }),
});
/**
 * Inferred from the reader, so a field added there is available to the saver as well.
 */
type Response = Infer<typeof readResponse>;

/** Syncs what teachers have assigned to the learner. */
export class AssignmentsSyncUnit extends DownloadingSyncUnit<Response> {
  protected override syncUnit = SyncUnit.ASSIGNMENTS;
  protected override minimumIntervalBetweenSyncSEC = 12 * DateUnit.HOUR;
  protected override readResponse = readResponse;

  protected override createRequest(date: number) {
    return ApiAccessUserList.getAssignmentsRequest(date);
  }
}

export class AssignmentsSaver {
  constructor(
    private readonly insertHelper: DatabaseInsertHelper,
    private readonly removeHelper: DatabaseRemoveHelper,
  ) {}

  async saveFromServer({ actions: { add, remove } }: Response): Promise<void> {
    // Keys are response fields and values are columns. An addition with `id` 5 and `added` 100
    // becomes a row with `pk` 5 and `date_added` 100.
    const key = { id: "pk", type: "type" };
    const columns = { ...key, due: "due", added: "date_added" };
    // Additions are awaited before removals start, so an item that is in both lists is gone
    // afterwards.
    await this.insertHelper.insertWithMap(TABLES.ASSIGNMENTS, columns, add);
    await this.removeHelper.removeWithMap(TABLES.ASSIGNMENTS, key, remove);
  }
}
