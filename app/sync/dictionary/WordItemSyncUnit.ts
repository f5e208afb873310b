/*
 * Downloads changes to the texts of words and applies them to the database. The sync unit supplies
 * the request, a minimum interval of a day and the reader for the response. The saver takes the
 * checked response, deletes by ID and then inserts.
 */
import { type Infer, read } from "@/api/responseReaders";
import { DateUnit } from "@/core/helpers/DateManager";
import { TABLES } from "@/database/schema/TABLES";
import type { DatabaseInsertHelper } from "@/database/writing/DatabaseInsertHelper";
import type { DatabaseRemoveHelper } from "@/database/writing/DatabaseRemoveHelper";
import { ApiAccessCoreData } from "../requests/ApiAccessCoreData";
import { SyncUnit } from "../SyncUnit";
import { DownloadingSyncUnit } from "../units/DownloadingSyncUnit";

/**
 * `delete` is a required field and `add` an optional one, which is why the saver has a default for
 * `add` alone.
 */
const readResponse = read.record({
  data: read.record(
    { delete: read.list(read.number) },
    { add: read.list(read.record({ id: read.number, word: read.text })) },
  ),
});
type Response = Infer<typeof readResponse>;

/** Syncs the texts of the words that `AlternativeWordsSyncUnit` refers to by ID. */
export class WordItemSyncUnit extends DownloadingSyncUnit<Response> {
  protected override syncUnit = SyncUnit.WORD_ITEM;
  protected override minimumIntervalBetweenSyncSEC = DateUnit.DAY;
  protected override readResponse = readResponse;

  protected override createRequest(date: number) {
    return ApiAccessCoreData.getWordsItemsRequest(date);
  }
}

export class WordItemSaver {
  constructor(
    private readonly insertHelper: DatabaseInsertHelper,
    private readonly removeHelper: DatabaseRemoveHelper,
  ) {}

  async saveFromServer({ data }: Response): Promise<void> {
    // Must stay before the insert: if ID 4 is in both lists, its old row goes and the new one
    // stays.
    await this.removeHelper.removeWithIDs(TABLES.WORD_ITEM, data.delete);
    const columns = { id: "pk", word: "word" };
    await this.insertHelper.insertWithMap(TABLES.WORD_ITEM, columns, data.add ?? []);
  }
}
