/*
 * Creates requests for the data that the app's content builds on, and for server-side information.
 * Most methods return an unsent request, and dates pass through `changedSince` first. A date left
 * out counts as 0.
 */
import { ApiRequestFactory } from "@/api/ApiRequestFactory";
import { ApiUrlPoint } from "@/api/ApiUrlPoint";
import { changedSince } from "@/api/serverClock";
import { accessRequest } from "./accessRequest";

export class ApiAccessCoreData {
  static getJapaneseMappingRequest(date = 0) {
    return accessRequest("ja-mapping", { date: changedSince(date) });
  }

  static getTopicsRequest() {
    return accessRequest("get-topics");
  }

  static getWordsItemsRequest(date = 0) {
    return accessRequest("words", { date: changedSince(date) });
  }
}

/** Requests that don't need a signed-in learner. */
export class ApiFreeCoreData {
  /**
   * Doesn't use `accessRequest`, since that creates a token request.
   */
  static getLinguisticRequest(date = 0) {
    return new ApiRequestFactory()
      .setUrlPoint(ApiUrlPoint.FREE)
      .createRequest("get-linguistic-data")
      .setPostParams({ date: changedSince(date) });
  }
}

export class ApiAccessInfo {
  static getContentReEngagementRateRequest() {
    return accessRequest("get-content-re-engagement-rate");
  }

  /**
   * Sends the request at once. The response type is only declared, not checked at run time, so
   * callers should expect missing fields.
   */
  static getRecombeeScenarios() {
    return accessRequest<{ data?: { explore?: string } }>("get-recombee-scenarios").run();
  }
}
