import type { ApiParams } from "@/api/ApiParams";
import { accessRequest } from "../requests/accessRequest";

const archiveRequest = (action: string, body: ApiParams) =>
  accessRequest<Uint8Array>(action, body).setIsBinaryDataResult(true);

export class ApiAccessBinaryArchive {
  static getDefinitionsRequest(date = 0) {
    return archiveRequest("definitions", { date });
  }

  static getContentZipRequest(id: number) {
    return archiveRequest("content-zip", {
      id,
      "add-mp3": true,
      "add-captions": true,
      "add-examples": true,
      "add-comprehensible": true,
    });
  }

  static getFlashcardZipRequest(id: number) {
    return archiveRequest("flashcard-zip", { id, "add-examples": true });
  }

  /** The server takes this one list as text. */
  static getSpeechAudioRequest(ids: readonly number[], longestSilence?: number) {
    const body = { ids: JSON.stringify(ids) };
    return archiveRequest("get-audio-list-zip", body).setLongestSilence(longestSilence);
  }
}
