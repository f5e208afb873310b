import { read } from "@/api/responseReaders";
import { accessRequest, answerOf } from "./accessRequest";

const readResponse = read.record(
  {},
  { progress: read.record({ learned: read.number, strength: read.number }) },
);

export class ApiAccessProgress {
  static getAllProgressRequest() {
    return accessRequest("progress-all");
  }

  static getProgress(id: number, type: string) {
    return answerOf(accessRequest("progress", { type, id }).run(), readResponse);
  }
}
