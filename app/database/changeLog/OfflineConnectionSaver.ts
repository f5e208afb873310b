import { DateManager } from "@/core/helpers/DateManager";
import { taskQueue } from "@/platform/taskQueue";
import { CurrentDatabase } from "../CurrentDatabase";
import { DatabaseToolsFactory } from "../DatabaseToolsFactory";
import { TABLES } from "../schema/TABLES";
import type { DatabaseInsertHelper } from "../writing/DatabaseInsertHelper";
import { entityKindNumber } from "./entityKindNumbers";
import { SQLAddOfflineConnectionRecord } from "./SQLAddOfflineConnectionRecord";

const LIST_COLUMNS = ["obj_id", "entitytype", "listtype", "flag", "date", "additional"];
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
    const kindNumber = this.convertEntityTypeIntoNumericValue(kind);
    return inTurn(async () => {
      const date = await this.getNextDate();
      const row = [objectId, kindNumber, listKind, flag ? 1 : 0, date, additional];
      await inserter.insertFields(TABLES.OFFLINE_LIST, LIST_COLUMNS, [row]);
    });
  }

  async add(objectId: number, queue: string): Promise<void> {
    const date = new DateManager().currentTimestamp();
    const query = new SQLAddOfflineConnectionRecord(objectId, date, queue);
    await CurrentDatabase.execute(query.toSqlString());
  }

  convertEntityTypeIntoNumericValue(kind: string): number {
    return entityKindNumber(kind);
  }

  /**
   * The server puts edits in order by their dates: each is later than those before it, also within one
   * second and after the clock was set back.
   */
  private async getNextDate(): Promise<number> {
    const tables = await DatabaseToolsFactory.getTableManager();
    const latest = (await tables.getLastId(TABLES.OFFLINE_LIST, "date")) ?? 0;
    return Math.max(new DateManager().currentTimestamp(), latest + 1);
  }
}
