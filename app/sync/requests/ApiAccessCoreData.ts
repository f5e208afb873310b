import { ApiRequestFactory } from "@/api/ApiRequestFactory";
import { ApiUrlPoint } from "@/api/ApiUrlPoint";
import { accessRequest } from "./accessRequest";

export class ApiAccessCoreData {
  static getJapaneseMappingRequest<Answer>(date = 0) {
    return accessRequest<Answer>("ja-mapping", { date });
  }

  static getTopicsRequest<Answer>() {
    return accessRequest<Answer>("get-topics");
  }

  static getWordsItemsRequest<Answer>(date = 0) {
    return accessRequest<Answer>("words", { date });
  }
}

/** Needs no sign-in. */
export class ApiFreeCoreData {
  static getLinguisticRequest<Answer>(date = 0) {
    return new ApiRequestFactory()
      .setUrlPoint(ApiUrlPoint.FREE)
      .createRequest<Answer>("get-linguistic-data")
      .setPostParams({ date });
  }
}

export class ApiAccessInfo {
  static getContentReEngagementRateRequest<Answer>() {
    return accessRequest<Answer>("get-content-re-engagement-rate");
  }

  static getRecombeeScenarios<Answer>() {
    return accessRequest<Answer>("get-recombee-scenarios").post();
  }
}
