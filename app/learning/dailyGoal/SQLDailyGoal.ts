/*
 * Builds the query for one learner's goal, points, streak and learned counts. The aliases of the
 * fields are the keys of the row type, so a key must be renamed in both places.
 */
import { SQL } from "@/database/queries/SQL";
import { ALIAS } from "@/database/schema/ALIAS";
import { TABLES } from "@/database/schema/TABLES";

/**
 * A row can exist while its values are still null. `getCurrentGoalPoints` then uses the default
 * goal, as it does without a row.
 */
export interface UserDailyGoalType {
  /** Days. */
  bestStreak: number | null;
  /** Points a day. */
  dailyGoal: number | null;
  /** Points of all time. */
  gamePoints: number | null;
  isFreezeEnabled: number | null;
  learnedCaptions: number | null;
  learnedWords: number | null;
  streakDays: number | null;
}

export class SQLDailyGoal extends SQL {
  constructor(private readonly userId: number) {
    super();
  }

  override getSQL() {
    const { TABLE, ID, DAILY_GOAL } = ALIAS.USER;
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
