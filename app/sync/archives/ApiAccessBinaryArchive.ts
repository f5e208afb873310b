/*
 * Builds the requests whose answers are binary archives instead of JSON. The methods put together
 * an action name and its parameters and hand back a request that hasn't been started, so the
 * caller decides when to run it.
 */
import type { ApiParams } from "@/api/ApiParams";
import { changedSince } from "@/api/serverClock";
import { LOADER_TIMEOUT } from "@/platform/http/IdleTimeout";
import { accessRequest } from "../requests/accessRequest";

/**
 * Sets the binary flag in one place, so that the answer is read as bytes for all requests below.
 */
const archiveRequest = (action: string, body: ApiParams) =>
  accessRequest<Uint8Array>(action, body).setIsBinaryDataResult(true);

export class ApiAccessBinaryArchive {
  static getDefinitionsRequest(date = 0) {
    return archiveRequest("definitions", { date: changedSince(date) });
  }

  static getContentZipRequest(id: number) {
    return archiveRequest("content-zip", {
      id,
      "add-mp3": true,
      "add-captions": true,
      "add-examples": true,
      "add-comprehensible": true,
    }).setLongestSilence(LOADER_TIMEOUT);
  }

  static getFlashcardZipRequest(id: number) {
    const body = { id, "add-examples": true };
    return archiveRequest("flashcard-zip", body).setLongestSilence(LOADER_TIMEOUT);
  }

  /** For this request, the server expects the IDs as a JSON string. */
  static getSpeechAudioRequest(ids: readonly number[], longestSilence?: number) {
    // The IDs 3 and 5 are sent as the single string "[3,5]".
    const body = { ids: JSON.stringify(ids) };
    return archiveRequest("get-audio-list-zip", body).setLongestSilence(longestSilence);
  }
}
