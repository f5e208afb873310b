import { PATIENT_WAIT } from "@/api/ApiRequest";
import { newsDate } from "@/api/serverClock";
import { SyncUnit } from "../SyncUnit";
import { outdateAnswers } from "../units/newestAnswers";
import { accessRequest } from "./accessRequest";

export class ApiAccessDailyGoal {
  /** The time zone in minutes, positive east of Greenwich. */
  static getDailyGoalRequest(timeZoneOffset: number, points: readonly object[], date: number) {
    const body = { "client-time-zone": timeZoneOffset, points, date: newsDate(date) };
    return accessRequest("user-daily-goal", body);
  }

  static getAchievementsRequest() {
    return accessRequest("user-achievements");
  }

  static buyFreeze() {
    return accessRequest("user-streak-freeze-buy")
      .runHurried(PATIENT_WAIT)
      .finally(() => outdateAnswers(SyncUnit.DAILY_GOAL));
  }
}
