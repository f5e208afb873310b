import { accessRequest } from "./accessRequest";

export class ApiAccessProgress {
  static getAllProgressRequest<Answer>() {
    return accessRequest<Answer>("progress-all");
  }

  static getProgress<Answer>(id: number, type: string) {
    return accessRequest<Answer>("progress", { type, id }).post();
  }
}
