/*
 * Asks for the learner's progress, either all of it as an unsent request or that of one item, sent
 * at once and parsed.
 */
import { read } from "@/api/responseReaders";
import { accessRequest, parseResponse } from "./accessRequest";

const readResponse = read.record(
  {},
  { progress: read.record({ learned: read.number, strength: read.number }) },
);

export class ApiAccessProgress {
  static getAllProgressRequest() {
    return accessRequest("progress-all");
  }

  /**
   * Resolves to undefined if the response is empty.
   */
  static getProgress(id: number, type: string) {
    return parseResponse(accessRequest("progress", { type, id }).run(), readResponse);
  }
}
