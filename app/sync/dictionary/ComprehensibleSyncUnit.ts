/*
 * Downloads which captions the learner can understand and stores them as pairs of a definition and
 * a caption. The sync unit supplies the request and the reader for the response, and the saver
 * flattens the response into rows.
 */
import { type Infer, read } from "@/api/responseReaders";
import { DateUnit } from "@/core/helpers/DateManager";
import { TABLES } from "@/database/schema/TABLES";
import type { DatabaseInsertHelper } from "@/database/writing/DatabaseInsertHelper";
import type { DatabaseRemoveHelper } from "@/database/writing/DatabaseRemoveHelper";
import { ApiAccessUserData } from "../requests/ApiAccessUserData";
import { SyncUnit } from "../SyncUnit";
import { DownloadingSyncUnit } from "../units/DownloadingSyncUnit";

/** IDs of captions that the learner can understand, by the ID of a definition that they contain. */
const readResponse = read.record({}, { comprehensible: read.table(read.list(read.number)) });
type Response = Infer<typeof readResponse>;

/**
 * The order must match the tuples in `pairs`, for the deletion as well as the insert.
 */
const COLUMNS = ["definition", "caption"];

export class ComprehensibleSyncUnit extends DownloadingSyncUnit<Response> {
  protected override syncUnit = SyncUnit.COMPREHENSIBLE;
  protected override minimumIntervalBetweenSyncSEC = 3 * DateUnit.DAY;
  protected override readResponse = readResponse;

  protected override createRequest(date: number) {
    return ApiAccessUserData.getComprehensibleRequest(date);
  }
}

export class ComprehensibleSaver {
  constructor(
    private readonly insertHelper: DatabaseInsertHelper,
    private readonly removeHelper: DatabaseRemoveHelper,
  ) {}

  async saveFromServer({ comprehensible = {} }: Response): Promise<void> {
    // `{ "12": [5, 8] }` becomes `[12, 5]` and `[12, 8]`. The keys of an object are strings, so
    // the definition ID is converted to a number. A definition with an empty list yields no pair.
    const pairs: [definition: number, caption: number][] = [];
    for (const [definition, captions] of Object.entries(comprehensible))
      for (const caption of captions) pairs.push([Number(definition), caption]);
    // Delete pairs that exist already, so that they aren't duplicated.
    await this.removeHelper.removeRows(TABLES.COMPREHENSIBLE, COLUMNS, pairs);
    // Pairs that the response doesn't mention stay in the table.
    await this.insertHelper.insertFields(TABLES.COMPREHENSIBLE, COLUMNS, pairs);
  }
}
