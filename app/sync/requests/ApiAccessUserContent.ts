import { accessRequest } from "./accessRequest";

export class ApiAccessUserContent {
  static getRatingRequest<Answer>(date = 0) {
    return accessRequest<Answer>("rate-content", { date });
  }

  static rateContent<Answer>(id: number, type: string, rating: number, comment: string, date = 0) {
    return accessRequest<Answer>("rate-content", { date, id, type, comment, rating }).runHurried();
  }

  static updateContentStatusesRequest<Answer>(date: number, actions: readonly object[]) {
    return accessRequest<Answer>("content-status", { date, actions });
  }
}
