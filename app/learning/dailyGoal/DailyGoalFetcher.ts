import type { DailyGoalCalendarDayType } from "@/core/shared/DailyGoalCalendarDayType";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { SQLDailyGoal, type UserDailyGoalType } from "./SQLDailyGoal";
import { SQLDailyGoalCalendar } from "./SQLDailyGoalCalendar";

export class DailyGoalFetcher {
  /** Nothing when the learner has no row. */
  fetchUserDailyGoal(userId: number): Promise<UserDailyGoalType | undefined> {
    return CurrentDatabase.getRow<UserDailyGoalType>(new SQLDailyGoal(userId).toSqlString());
  }

  fetchCalendar(): Promise<DailyGoalCalendarDayType[]> {
    return CurrentDatabase.getList<DailyGoalCalendarDayType>(
      new SQLDailyGoalCalendar().toSqlString(),
    );
  }
}
