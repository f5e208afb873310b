/*
 * Downloads changes to the table of Japanese syllables and applies them. The sync unit supplies
 * the request, the interval and the reader, and the saver deletes and inserts rows by the server's
 * IDs. This unit's date is kept under a key in the key-value store and not in the learner's row.
 */
import { type Infer, read } from "@/api/responseReaders";
import { DateUnit } from "@/core/helpers/DateManager";
import { TABLES } from "@/database/schema/TABLES";
import type { DatabaseInsertHelper } from "@/database/writing/DatabaseInsertHelper";
import type { DatabaseRemoveHelper } from "@/database/writing/DatabaseRemoveHelper";
import { ApiAccessCoreData } from "../requests/ApiAccessCoreData";
import { SyncUnit } from "../SyncUnit";
import { DownloadingSyncUnit } from "../units/DownloadingSyncUnit";

const readSyllable = read.record({
  id: read.number,
  hiragana: read.text,
  katakana: read.text,
  romaji: read.text,
});
const readLists = read.record({}, { add: read.list(readSyllable), remove: read.list(read.number) });
const readResponse = read.record({}, { mapping: readLists });
type Response = Infer<typeof readResponse>;

/**
 * The server's ID becomes the primary key, which is what `remove` refers to later.
 */
const COLUMNS = { id: "pk", hiragana: "hiragana", katakana: "katakana", romaji: "romaji" };

/** Syncs how each Japanese syllable is written in hiragana, katakana and Latin letters. */
export class JapaneseMappingSyncUnit extends DownloadingSyncUnit<Response> {
  protected override syncUnit = SyncUnit.JAPANESE_MAPPING;
  protected override minimumIntervalBetweenSyncSEC = 3 * DateUnit.DAY;
  protected override readResponse = readResponse;

  protected override createRequest(date: number) {
    return ApiAccessCoreData.getJapaneseMappingRequest(date);
  }
}

export class JapaneseMappingSaver {
  constructor(
    private readonly insertHelper: DatabaseInsertHelper,
    private readonly removeHelper: DatabaseRemoveHelper,
  ) {}

  /**
   * The outer default covers a missing `mapping`, the inner ones a missing list. The response `{}`
   * therefore leads to two empty lists.
   */
  async saveFromServer({ mapping: { add = [], remove = [] } = {} }: Response): Promise<void> {
    // Must stay before the insert, or an ID in both lists would lose its new row.
    await this.removeHelper.removeWithIDs(TABLES.CHARACTER_MAPPING, remove);
    await this.insertHelper.insertWithMap(TABLES.CHARACTER_MAPPING, COLUMNS, add);
  }
}
