import type { EntityProgress } from "@/core/stores/ProgressStore";
import { accessRequest } from "./accessRequest";

export class ApiAccessProgress {
  static getAllProgressRequest() {
    return accessRequest("progress-all");
  }

  static getProgress(id: number, type: string) {
    return accessRequest<{ progress?: EntityProgress }>("progress", { type, id }).run();
  }
}
