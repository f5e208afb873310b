import { DateManager } from "@/core/helpers/DateManager";
import { StorageFactory } from "@/core/storage/StorageFactory";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { TABLES } from "@/database/schema/TABLES";
import type { DatabaseInsertHelper } from "@/database/writing/DatabaseInsertHelper";
import { inTransaction } from "../inTransaction";

const LATEST_TIME = "points_latest_time";
const COLUMNS = ["points", "datestring", "timestamp", "is_synced"];

/** Saves the points that learners earn. */
export class DailyPointsSaver {
  /** Saves points that were earned today, to be sent with the next sync. */
  async save(points: readonly number[]): Promise<void> {
    const first = this.takeTimes(points.length);
    const today = new DateManager().getCurrentDateFormatted();
    const rows = points.map((amount, index) => [amount, today, first + index, 0]);
    // Pass the database, so that the transaction doesn't fail if the language has just changed. All
    // languages share the points, so it doesn't matter which database they are saved in.
    await inTransaction(
      ({ inserter }) => inserter.insertFields(TABLES.GAME_POINTS, COLUMNS, rows),
      CurrentDatabase,
    );
  }

  /** Saves the server's total for a day. `syncTime` is when it was requested. */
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
   * Returns the first of `count` new timestamps. The server recognizes points that it has already
   * counted by their timestamps, so each is only used once, even in different languages or after
   * the clock was set back.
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
