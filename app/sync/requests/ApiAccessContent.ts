/*
 * Creates the requests for learning content: alternative words, examples, view counts, captions
 * and full content data. The methods that end in `Request` return an unsent request, which the
 * caller has to run. The other two send theirs at once and return the parsed response.
 */
import { type Infer, read } from "@/api/responseReaders";
import { changedSince } from "@/api/serverClock";
import { LOADER_TIMEOUT } from "@/platform/http/IdleTimeout";
import { readFullCaption } from "../content/CaptionSaver";
import { readContent } from "../content/ContentListResponse";
import { accessRequest, parseResponse } from "./accessRequest";

/**
 * The response type is inferred from this reader, so the two can't drift apart.
 */
const readCaptions = read.record({}, { success: read.flag, captions: read.list(readFullCaption) });
export type CaptionsResponse = Infer<typeof readCaptions>;

const readContents = read.record({}, { data: read.list(readContent) });

export class ApiAccessContent {
  static getAlternativeWordsRequest(date = 0) {
    return accessRequest("alternative-words", { date: changedSince(date) });
  }

  static getExamplesRequest(date = 0) {
    return accessRequest("get-updated-examples", { date: changedSince(date) });
  }

  static getViewsCountRequest(data: Record<string, number>) {
    return accessRequest("content-views-count", { data });
  }

  /**
   * Resolves to undefined if the response is empty, because `parseResponse` then skips the reader.
   * The longest silence has to be set before `run` sends the request.
   */
  static getCaptions(ids: readonly number[]) {
    const request = accessRequest("get-captions-by-ids", { ids });
    return parseResponse(request.setLongestSilence(LOADER_TIMEOUT).run(), readCaptions);
  }

  static getContentsFullData(ids: readonly number[]) {
    const request = accessRequest("get-contents-full-data", { ids });
    return parseResponse(request.setLongestSilence(LOADER_TIMEOUT).run(), readContents);
  }
}
