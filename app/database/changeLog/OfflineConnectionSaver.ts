import { DateManager, DateUnit } from "@/core/helpers/DateManager";
import { StorageFactory } from "@/core/storage/StorageFactory";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { taskQueue } from "@/platform/taskQueue";
import { CurrentDatabase } from "../CurrentDatabase";
import { DatabaseToolsFactory } from "../DatabaseToolsFactory";
import { TABLES } from "../schema/TABLES";
import type { DatabaseInsertHelper } from "../writing/DatabaseInsertHelper";
import { SQLAddOfflineConnectionRecord } from "./changeLogQueries";
import { entityKindNumber } from "./entityKindNumbers";

const LIST_COLUMNS = ["obj_id", "entitytype", "listtype", "flag", "date", "additional"];
/** Followed by the table's name. */
const LATEST_DATE = "change_log_latest_date_";
type Item = readonly [objectId: number, listKind: string, flag: number, additional: string | null];

/** A row's date follows from the row before, which has to be there. */
const inTurn = taskQueue();

/** Notes what the server hasn't heard of yet. */
export class OfflineConnectionSaver {
  addContent(
    inserter: DatabaseInsertHelper,
    objectId: number,
    kind: string,
    listKind: string,
    flag: boolean | number,
    additional: string | null = null,
  ): Promise<void> {
    return this.addContents(inserter, kind, [[objectId, listKind, flag ? 1 : 0, additional]]);
  }

  /** One change of many items: they share its date. */
  addContents(inserter: DatabaseInsertHelper, kind: string, items: readonly Item[]): Promise<void> {
    const kindNumber = this.convertEntityTypeIntoNumericValue(kind);
    return inTurn(async () => {
      const date = await this.getNextDate(TABLES.OFFLINE_LIST);
      const rows = items.map(([objectId, listKind, flag, additional]) => [
        objectId,
        kindNumber,
        listKind,
        flag,
        date,
        additional,
      ]);
      await inserter.insertFields(TABLES.OFFLINE_LIST, LIST_COLUMNS, rows);
    });
  }

  add(objectId: number, queue: string): Promise<void> {
    return inTurn(async () => {
      const date = await this.getNextDate(TABLES.OFFLINE_CONNECTION);
      const query = new SQLAddOfflineConnectionRecord(objectId, date, queue);
      await CurrentDatabase.execute(query.toSqlString());
    });
  }

  convertEntityTypeIntoNumericValue(kind: string): number {
    return entityKindNumber(kind);
  }

  /**
   * Each change is later than those before it, also within one second, after the clock was set back, and
   * when the rows before it are gone: the server puts them in order by their dates, and what was sent is
   * told from what came since.
   */
  private async getNextDate(table: string): Promise<number> {
    const storage = StorageFactory.getDefault().setLanguageCode(LanguageFactory.getCurrent().code);
    const key = LATEST_DATE + table;
    const now = new DateManager().currentTimestamp();
    const tables = await DatabaseToolsFactory.getTableManager();
    const waiting = (await tables.getLastId(table, "date")) ?? 0;
    const given = storage.getNumber(key);
    // A clock that was ahead mustn't take all later changes along into the future.
    const isFromWrongClock = given > now + DateUnit.MINUTE && waiting <= now;
    const latest = isFromWrongClock ? waiting : Math.max(given, waiting);
    const date = Math.max(now, latest + 1);
    storage.setNumber(key, date);
    return date;
  }
}
