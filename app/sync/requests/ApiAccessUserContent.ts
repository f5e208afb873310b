/*
 * Sends and requests the learner's ratings and content statuses. Both rating methods use the same
 * action, and what they put in the body tells them apart.
 */
import { changedSince } from "@/api/serverClock";
import { SyncUnit } from "../SyncUnit";
import { invalidateResponses } from "../units/responseOrder";
import { accessRequest } from "./accessRequest";

export class ApiAccessUserContent {
  static getRatingRequest(date = 0) {
    return accessRequest("rate-content", { date: changedSince(date) });
  }

  /**
   * Invalidates rating responses even if the request fails, since the server may have saved the
   * rating anyway.
   */
  static rateContent(id: number, type: string, rating: number, comment: string, date = 0) {
    return accessRequest("rate-content", { date, id, type, comment, rating })
      .runWithTimeout()
      .finally(() => invalidateResponses(SyncUnit.RATING));
  }

  static updateContentStatusesRequest(date: number, actions: readonly object[]) {
    return accessRequest("content-status", { date: changedSince(date), actions });
  }
}
