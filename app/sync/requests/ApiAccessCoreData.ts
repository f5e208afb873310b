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
