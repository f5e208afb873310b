/*
 * Builds the query for the calendar's week, at most seven rows, with the field names that
 * `seenToday` reads from a day.
 */
import { SQL } from "@/database/queries/SQL";
import { ALIAS } from "@/database/schema/ALIAS";
import { TABLES } from "@/database/schema/TABLES";

const DAYS = 7;

export class SQLDailyGoalCalendar extends SQL {
  override getSQL() {
    const { TABLE, DATE, NAME, STATUS, IS_CURRENT } = ALIAS.DAILY_GOAL_CALENDAR;
    return this.createSQL()
      .from(TABLES.DAILY_GOAL_CALENDAR, TABLE)
      .limit(DAYS)
      .field(DATE, "date")
      .field(NAME, "name")
      .field(STATUS, "status")
      .field(IS_CURRENT, "isCurrent");
  }
}
