/*
 * Downloads changes to the pairs of a definition and an alternative word, and applies them to the
 * database. The sync unit supplies the request, the minimum interval and the reader that checks
 * the response. The saver takes a response of that checked type and turns it into inserts and
 * deletions.
 */
import { type Infer, read } from "@/api/responseReaders";
import { DateUnit } from "@/core/helpers/DateManager";
import { TABLES } from "@/database/schema/TABLES";
import type { DatabaseInsertHelper } from "@/database/writing/DatabaseInsertHelper";
import type { DatabaseRemoveHelper } from "@/database/writing/DatabaseRemoveHelper";
import { ApiAccessContent } from "../requests/ApiAccessContent";
import { SyncUnit } from "../SyncUnit";
import { DownloadingSyncUnit } from "../units/DownloadingSyncUnit";

const readPairs = read.list(read.record({ definition_id: read.number, word_id: read.number }));
/**
 * The second argument holds the optional fields, so a response may lack either list. The saver
 * then uses an empty one.
 */
const readResponse = read.record({ data: read.record({}, { add: readPairs, remove: readPairs }) });
type Response = Infer<typeof readResponse>;

/**
 * Both fields identify a pair. Neither is enough alone, as a definition can have several words.
 */
const COLUMNS = { definition_id: "definition", word_id: "word" };

/** Syncs which other words count as a correct answer for a definition. */
export class AlternativeWordsSyncUnit extends DownloadingSyncUnit<Response> {
  protected override syncUnit = SyncUnit.ALTERNATIVE_WORDS;
  protected override minimumIntervalBetweenSyncSEC = DateUnit.DAY;
  protected override readResponse = readResponse;

  protected override createRequest(date: number) {
    return ApiAccessContent.getAlternativeWordsRequest(date);
  }
}

export class AlternativeWordsSaver {
  constructor(
    private readonly insertHelper: DatabaseInsertHelper,
    private readonly removeHelper: DatabaseRemoveHelper,
  ) {}

  async saveFromServer({ data: { add = [], remove = [] } }: Response): Promise<void> {
    // Delete pairs that exist already, so that they aren't duplicated.
    await this.remove(add);
    await this.insertHelper.insertWithMap(TABLES.ALTERNATIVE_WORD, COLUMNS, add);
    // Must stay after the insert: if the pair (7, 3) is in both `add` and `remove`, it is inserted
    // above and deleted here.
    await this.remove(remove);
  }

  private remove(pairs: Infer<typeof readPairs>): Promise<void> {
    return this.removeHelper.removeWithMap(TABLES.ALTERNATIVE_WORD, COLUMNS, pairs);
  }
}
