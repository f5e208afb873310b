/*
 * Builds the query for a day's total, counting both synced and unsynced points. For a day without
 * rows, SUM gives null rather than 0, so callers must handle it.
 */
import { SQL } from "@/database/queries/SQL";
import { ALIAS } from "@/database/schema/ALIAS";
import { TABLES } from "@/database/schema/TABLES";

/** The sum of one day, as in "2025-03-07". */
export class SQLPointsForDateString extends SQL {
  constructor(private readonly date: string) {
    super();
  }

  override getSQL() {
    return this.createSQL()
      .from(TABLES.GAME_POINTS, ALIAS.GAME_POINTS.TABLE)
      .field(`SUM(${ALIAS.GAME_POINTS.POINTS})`, "points")
      .where(`${ALIAS.GAME_POINTS.DATE_STRING} = ?`, this.date);
  }
}
