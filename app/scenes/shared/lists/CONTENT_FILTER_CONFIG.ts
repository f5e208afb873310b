import { FilterSettingType } from "@/core/shared/contentFilters";

const { SORTING, DIFFICULTY, PROGRESS, TOPICS, FORMATS } = FilterSettingType;

/** The filters that are available on each page. */
export const CONTENT_FILTER_CONFIG = {
  Explore: [SORTING, DIFFICULTY, PROGRESS, TOPICS, FORMATS],
  ExploreList: [SORTING, DIFFICULTY],
  MyContent: [PROGRESS],
} as const;
