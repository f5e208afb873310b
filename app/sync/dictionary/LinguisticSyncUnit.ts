/*
 * Downloads lists of grammatical terms and stores each list in its own table. The sync unit
 * supplies the request and the reader for the response. The saver then looks up the table for each
 * list in `TABLES_OF_LISTS` and inserts the IDs and names. Nothing here deletes a term.
 */
import { type Infer, read } from "@/api/responseReaders";
import { DateUnit } from "@/core/helpers/DateManager";
import { TABLES } from "@/database/schema/TABLES";
import type { DatabaseInsertHelper } from "@/database/writing/DatabaseInsertHelper";
import { ApiFreeCoreData } from "../requests/ApiAccessCoreData";
import { SyncUnit } from "../SyncUnit";
import { DownloadingSyncUnit } from "../units/DownloadingSyncUnit";

const readNames = read.list(read.record({ id: read.number, name: read.text }));
const readResponse = read.record({
  data: read.record({
    pos: readNames,
    persons: readNames,
    styles: readNames,
    tenses: readNames,
    quantities: readNames,
  }),
});
type Response = Infer<typeof readResponse>;

/**
 * The keys are tied to the response type, so a list that is added to `readResponse` doesn't
 * compile until it has a table here.
 */
const TABLES_OF_LISTS: Record<keyof Response["data"], string> = {
  pos: TABLES.LINGUISTIC_PART_OF_SPEECH,
  persons: TABLES.LINGUISTIC_PERSON,
  styles: TABLES.LINGUISTIC_STYLE,
  tenses: TABLES.LINGUISTIC_TENSE,
  quantities: TABLES.LINGUISTIC_QUANTITY,
};

/** Syncs the names of parts of speech, tenses and other grammatical terms. */
export class LinguisticSyncUnit extends DownloadingSyncUnit<Response> {
  protected override syncUnit = SyncUnit.LINGUISTIC;
  protected override minimumIntervalBetweenSyncSEC = DateUnit.DAY;
  protected override readResponse = readResponse;

  protected override createRequest(date: number) {
    return ApiFreeCoreData.getLinguisticRequest(date);
  }
}

export class LinguisticSaver {
  constructor(private readonly insertHelper: DatabaseInsertHelper) {}

  async saveFromServer({ data }: Response): Promise<void> {
    // The lists are written one after another, so if one insert fails, the later lists aren't
    // written. `Object.entries` types its keys as plain strings, hence the cast.
    for (const [list, names] of Object.entries(data))
      await this.insertHelper.insertIdNameData(
        TABLES_OF_LISTS[list as keyof Response["data"]],
        names,
      );
  }
}
