import { LONG_TIMEOUT } from "@/api/ApiRequest";
import { changedSince } from "@/api/serverClock";
import { SyncUnit } from "../SyncUnit";
import { invalidateResponses } from "../units/responseOrder";
import { accessRequest } from "./accessRequest";

export class ApiAccessDailyGoal {
  /**
   * `minutesAheadOfUtc` is the time zone plus the error of the device's clock. The server needs it
   * to calculate the learner's current day.
   */
  static getDailyGoalRequest(minutesAheadOfUtc: number, points: readonly object[], date: number) {
    const body = { "client-time-zone": minutesAheadOfUtc, points, date: changedSince(date) };
    return accessRequest("user-daily-goal", body);
  }

  static getAchievementsRequest() {
    return accessRequest("user-achievements");
  }

  static buyFreeze() {
    return accessRequest("user-streak-freeze-buy")
      .runWithTimeout(LONG_TIMEOUT)
      .finally(() => invalidateResponses(SyncUnit.DAILY_GOAL));
  }
}
