import { DateManager } from "@/core/helpers/DateManager";
import { StorageFactory } from "@/core/storage/StorageFactory";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { TABLES } from "@/database/schema/TABLES";
import type { DatabaseInsertHelper } from "@/database/writing/DatabaseInsertHelper";
import { inTransaction } from "../inTransaction";

const LATEST_TIME = "points_latest_time";
const COLUMNS = ["points", "datestring", "timestamp", "is_synced"];

/** Writes the points of a day. */
export class DailyPointsSaver {
  /** Today's. They wait to be sent. */
  async save(points: readonly number[]): Promise<void> {
    const first = this.takeTimes(points.length);
    const today = new DateManager().getCurrentDateFormatted();
    const rows = points.map((amount, index) => [amount, today, first + index, 0]);
    // All languages share them: should it change just now, they go with the new one.
    await inTransaction(
      ({ inserter }) => inserter.insertFields(TABLES.GAME_POINTS, COLUMNS, rows),
      CurrentDatabase,
    );
  }

  /** The server's own count of that day, when it was asked. */
  async saveFromServer(
    points: number,
    date: string,
    syncTime: number,
    inserter: DatabaseInsertHelper,
  ): Promise<void> {
    const row = [points, date, syncTime, 1];
    await inserter.insertFields(TABLES.GAME_POINTS, COLUMNS, [row]);
  }

  /**
   * It is also the key by which the server counts points only once, however often they reach it. So none
   * is ever given twice, in whichever language and whatever the clock says.
   */
  private takeTimes(count: number): number {
    const storage = StorageFactory.getDefault();
    const first = Math.max(
      new DateManager().currentTimestamp(),
      storage.getNumber(LATEST_TIME) + 1,
    );
    storage.setNumber(LATEST_TIME, first + count - 1);
    return first;
  }
}
