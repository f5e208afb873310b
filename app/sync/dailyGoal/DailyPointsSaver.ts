import { DateManager } from "@/core/helpers/DateManager";
import { StorageFactory } from "@/core/storage/StorageFactory";
import { DatabaseToolsFactory } from "@/database/DatabaseToolsFactory";
import { TABLES } from "@/database/schema/TABLES";

const LATEST_TIME = "points_latest_time";
const COLUMNS = ["points", "datestring", "timestamp", "is_synced"];

/** Writes today's points. */
export class DailyPointsSaver {
  /** With a sync time they are the server's own count; without one they wait to be sent. */
  async save(points: readonly number[], syncTime = 0): Promise<void> {
    const today = new DateManager().getCurrentDateFormatted();
    const first = syncTime || this.takeTimes(points.length);
    const rows = points.map((amount, index) => [amount, today, first + index, syncTime ? 1 : 0]);
    const inserter = await DatabaseToolsFactory.getInserter();
    await inserter.insertFields(TABLES.GAME_POINTS, COLUMNS, rows);
  }

  /**
   * The server counts points of the same time only once, however often they reach it. So no time is
   * ever given twice, in whichever language and whatever the clock says.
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
