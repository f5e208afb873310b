import { DateManager } from "@/core/helpers/DateManager";
import { DatabaseToolsFactory } from "@/database/DatabaseToolsFactory";
import { TABLES } from "@/database/schema/TABLES";

const COLUMNS = ["points", "datestring", "timestamp", "is_synced"];

/** Writes today's points. */
export class DailyPointsSaver {
  /** With a sync time they are the server's own count; without one they wait to be sent. */
  async save(points: readonly number[], syncTime = 0): Promise<void> {
    const today = new DateManager().getCurrentDateFormatted();
    const first = syncTime || (await this.getFreeTimestamp());
    const rows = points.map((amount, index) => [amount, today, first + index, syncTime ? 1 : 0]);
    const inserter = await DatabaseToolsFactory.getInserter();
    await inserter.insertFields(TABLES.GAME_POINTS, COLUMNS, rows);
  }

  /** The server counts points of the same time only once, however often they reach it. */
  private async getFreeTimestamp(): Promise<number> {
    const tables = await DatabaseToolsFactory.getTableManager();
    const latest = Number((await tables.getLastId(TABLES.GAME_POINTS, "timestamp")) ?? 0);
    return Math.max(new DateManager().currentTimestamp(), latest + 1);
  }
}
