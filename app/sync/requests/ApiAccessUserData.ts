/*
 * Creates unsent requests that carry the learner's changes or ask for data since a date. Running
 * them and handling the response is up to the caller.
 */
import { changedSince } from "@/api/serverClock";
import { accessRequest } from "./accessRequest";

export class ApiAccessUserData {
  static getComprehensibleRequest(date = 0) {
    return accessRequest("comprehensible", { date: changedSince(date) });
  }

  static saveSchoolProgressRequest(actions: readonly object[]) {
    return accessRequest("school-progress", { actions });
  }

  /**
   * Sends answers and captions together, so one date covers both lists.
   */
  static updateUserFluencyRequest(
    date: number,
    fluency: readonly object[],
    captions: readonly object[],
  ) {
    return accessRequest("user-fluency", { date: changedSince(date), fluency, captions });
  }

  static updateVocabRequest(date: number, vocab: readonly object[]) {
    return accessRequest("vocab", { date: changedSince(date), vocab });
  }
}
