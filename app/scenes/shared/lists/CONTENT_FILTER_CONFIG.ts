import { FilterSettingType } from "@/core/shared/contentFilters";

const { SORTING, DIFFICULTY, PROGRESS, TOPICS, FORMATS } = FilterSettingType;

/** What the filter offers, by the page that opens it. */
export const CONTENT_FILTER_CONFIG = {
  Explore: [SORTING, DIFFICULTY, PROGRESS, TOPICS, FORMATS],
  ExploreList: [SORTING, DIFFICULTY],
  MyContent: [PROGRESS],
} as const;
