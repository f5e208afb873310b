import { PATIENT_WAIT } from "@/api/ApiRequest";
import { SyncUnit } from "../SyncUnit";
import { outdateAnswers } from "../units/newestAnswers";
import { accessRequest } from "./accessRequest";

export class ApiAccessDailyGoal {
  /** The time zone in minutes, positive east of Greenwich. */
  static getDailyGoalRequest<Answer>(
    timeZoneOffset: number,
    points: readonly object[],
    date: number,
  ) {
    const body = { "client-time-zone": timeZoneOffset, points, date };
    return accessRequest<Answer>("user-daily-goal", body);
  }

  static getAchievementsRequest<Answer>() {
    return accessRequest<Answer>("user-achievements");
  }

  static buyFreeze<Answer>() {
    return accessRequest<Answer>("user-streak-freeze-buy")
      .runHurried(PATIENT_WAIT)
      .finally(() => outdateAnswers(SyncUnit.DAILY_GOAL));
  }
}
