/*
 * Creates two requests for the signed-in learner. Callers choose the `Answer` type, which nothing
 * here checks at run time.
 */
import { accessRequest } from "./accessRequest";

export class ApiAccessInfo {
  static getContentReEngagementRateRequest<Answer>() {
    return accessRequest<Answer>("get-content-re-engagement-rate");
  }

  static getRecombeeScenarios<Answer>() {
    return accessRequest<Answer>("get-recombee-scenarios").post();
  }
}
