import { LEARNERS_PATIENCE } from "@/platform/http/SilenceWatch";
import { accessRequest } from "./accessRequest";

export class ApiAccessContent {
  static getAlternativeWordsRequest<Answer>(date = 0) {
    return accessRequest<Answer>("alternative-words", { date });
  }

  static getExamplesRequest<Answer>(date = 0) {
    return accessRequest<Answer>("get-updated-examples", { date });
  }

  static getViewsCountRequest<Answer>(data: Record<string, number>) {
    return accessRequest<Answer>("content-views-count", { data });
  }

  static getCaptions<Answer>(ids: readonly number[]) {
    return accessRequest<Answer>("get-captions-by-ids", { ids })
      .setLongestSilence(LEARNERS_PATIENCE)
      .post();
  }

  static getContentsFullData<Answer>(ids: readonly number[]) {
    return accessRequest<Answer>("get-contents-full-data", { ids })
      .setLongestSilence(LEARNERS_PATIENCE)
      .post();
  }
}
