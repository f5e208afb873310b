/*
 * Reads the stored daily-goal figures and the calendar from the current database. Each query class
 * describes one SELECT and names its result fields after a row type, and DailyGoalFetcher turns it
 * into SQL and runs it. DailyGoalManager uses both results to fill DailyGoalStore after a language
 * change.
 */
import type { DailyGoalCalendarDayType } from "@/core/stores/DailyGoalStore";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { SQL } from "@/database/queries/SQL";
import { ALIAS } from "@/database/schema/ALIAS";
import { TABLES } from "@/database/schema/TABLES";

/**
 * The property names must match the field names in SQLDailyGoal, since rows are used as they come.
 * Figures can be null, and DailyGoalManager shows most of those as 0.
 */
export interface UserDailyGoalType {
  /** In days. */
  bestStreak: number | null;
  /** Points per day. */
  dailyGoal: number | null;
  /** All points ever earned, minus those spent on freezes. */
  gamePoints: number | null;
  /**
   * A number used as a flag: null and 0 count as off.
   */
  isFreezeEnabled: number | null;
  learnedCaptions: number | null;
  learnedWords: number | null;
  streakDays: number | null;
}

export class SQLDailyGoal extends SQL<UserDailyGoalType> {
  constructor(private readonly userId: number) {
    // The id is assigned only after this call, so getSQL can't be used before the constructor has
    // finished.
    super();
  }

  override getSQL() {
    const { TABLE, ID, DAILY_GOAL } = ALIAS.USER;
    // The id is bound to the placeholder, and at most one row is returned.
    return this.createSQL()
      .from(TABLES.USER, TABLE)
      .where(`${ID} = ?`, this.userId)
      .limit(1)
      .field(DAILY_GOAL.BEST_STREAK, "bestStreak")
      .field(DAILY_GOAL.GOAL, "dailyGoal")
      .field(DAILY_GOAL.POINTS, "gamePoints")
      .field(DAILY_GOAL.IS_FREEZE_ENABLED, "isFreezeEnabled")
      .field(DAILY_GOAL.CAPTIONS_LEARNED, "learnedCaptions")
      .field(DAILY_GOAL.WORDS_LEARNED, "learnedWords")
      .field(DAILY_GOAL.STREAK_DAYS, "streakDays");
  }
}

/**
 * The calendar covers one week at most.
 */
const DAYS = 7;

export class SQLDailyGoalCalendar extends SQL<DailyGoalCalendarDayType> {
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

export class DailyGoalFetcher {
  /** Undefined if the learner has no row in the database. */
  fetchUserDailyGoal(userId: number): Promise<UserDailyGoalType | undefined> {
    return CurrentDatabase.getRow(new SQLDailyGoal(userId).toSqlString());
  }

  fetchCalendar(): Promise<DailyGoalCalendarDayType[]> {
    // The list may be empty. The manager then leaves the week in the store as it is.
    return CurrentDatabase.getList(new SQLDailyGoalCalendar().toSqlString());
  }
}
