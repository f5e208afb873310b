import { LEARNERS_PATIENCE } from "@/platform/http/SilenceWatch";
import type { FullCaption } from "../content/CaptionSaver";
import type { BrowseContent } from "../content/ContentListAnswer";
import { accessRequest } from "./accessRequest";

export interface CaptionsAnswer {
  success?: boolean;
  captions?: FullCaption[];
}

interface ContentsAnswer {
  data?: (BrowseContent & { title?: string })[];
}

export class ApiAccessContent {
  static getAlternativeWordsRequest(date = 0) {
    return accessRequest("alternative-words", { date });
  }

  static getExamplesRequest(date = 0) {
    return accessRequest("get-updated-examples", { date });
  }

  static getViewsCountRequest(data: Record<string, number>) {
    return accessRequest("content-views-count", { data });
  }

  static getCaptions(ids: readonly number[]) {
    return accessRequest<CaptionsAnswer>("get-captions-by-ids", { ids })
      .setLongestSilence(LEARNERS_PATIENCE)
      .run();
  }

  static getContentsFullData(ids: readonly number[]) {
    return accessRequest<ContentsAnswer>("get-contents-full-data", { ids })
      .setLongestSilence(LEARNERS_PATIENCE)
      .run();
  }
}
