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
/** The first part of the storage key for the latest date in a table. The table's name follows. */
const LATEST_DATE = "change_log_latest_date_";
type Item = readonly [objectId: number, listKind: string, flag: number, additional: string | null];

/** Rows are added one after another, because the date of each depends on the previous one. */
const inTurn = taskQueue();

/** Adds the learner's changes to the change log, where they wait to be sent to the server. */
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

  /** Logs a change to several items, all with the same date. */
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
   * Returns the current time, or a later one if necessary to date each change after the previous
   * one. The server orders changes by date, and the app uses the date to recognize changes that it
   * has sent.
   */
  private async getNextDate(table: string): Promise<number> {
    const storage = StorageFactory.getDefault().setLanguageCode(LanguageFactory.getCurrent().code);
    const key = LATEST_DATE + table;
    const now = new DateManager().currentTimestamp();
    const tables = await DatabaseToolsFactory.getTableManager();
    const waiting = (await tables.getLastId(table, "date")) ?? 0;
    const given = storage.getNumber(key);
    // The stored date may come from a time when the clock was ahead. Ignore it in this case, or
    // else all later changes would be dated in the future, too.
    const isFromWrongClock = given > now + DateUnit.MINUTE && waiting <= now;
    const latest = isFromWrongClock ? waiting : Math.max(given, waiting);
    const date = Math.max(now, latest + 1);
    storage.setNumber(key, date);
    return date;
  }
}
