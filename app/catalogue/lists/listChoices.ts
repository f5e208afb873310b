import {
  ContentFilterProgress,
  ContentFilterSorting,
  ContentFilterType,
} from "@/core/shared/contentFilters";
import type { SqlInjector } from "@/database/queries/SQL";
import { FIELDS } from "@/database/schema/FIELDS";
import { VALUES } from "@/database/schema/VALUES";

const { TITLE, LEARNED, STRENGTH, DIFFICULTY, TYPE } = FIELDS;

const asItIs: SqlInjector = (query) => query;

const PROGRESS_FILTERS: Record<ContentFilterProgress, SqlInjector> = {
  [ContentFilterProgress.ALL]: asItIs,
  [ContentFilterProgress.UNKNOWN]: asItIs,
  [ContentFilterProgress.LEARN]: (query) => query.where(`${LEARNED} < 100`).order(LEARNED, false),
  [ContentFilterProgress.REVIEW]: (query) =>
    query.where(`${LEARNED} >= 100 AND ${STRENGTH} < 100`).order(STRENGTH),
  [ContentFilterProgress.COMPLETED]: (query) =>
    query.where(`${LEARNED} >= 100 AND ${STRENGTH} >= 100`),
};

const TYPES: Record<ContentFilterType, string | undefined> = {
  [ContentFilterType.ALL]: undefined,
  [ContentFilterType.AUDIO]: VALUES.AUDIO,
  [ContentFilterType.FLASHCARDS]: VALUES.FLASHCARD,
  [ContentFilterType.VIDEO]: VALUES.VIDEO,
  [ContentFilterType.UNKNOWN]: VALUES.VIDEO,
};

const NUMBER_IN_FRONT = `CAST(TRIM(${TITLE}) AS INTEGER)`;
const BEHIND_ALL_NUMBERS = 1_000_000;

/**
 * The sort orders to choose from. If a list already has an order, they only sort the items that are
 * equal in it.
 */
const SORTINGS: Record<ContentFilterSorting, SqlInjector> = {
  [ContentFilterSorting.RECOMMENDED]: asItIs,
  [ContentFilterSorting.UPLOAD]: (query) => query.order(FIELDS.PUBLISHED),
  [ContentFilterSorting.VIEWS]: (query) => query.order(FIELDS.VIEWS_COUNT),
  [ContentFilterSorting.LENGTH]: (query) => query.order(FIELDS.LENGTH, false),
  // Sorts "2 cats" before "10 dogs" and ignores quotation marks at the start.
  [ContentFilterSorting.TITLE]: (query) =>
    query
      .order(`IFNULL(NULLIF(${NUMBER_IN_FRONT}, 0), ${BEHIND_ALL_NUMBERS})`)
      .order(`TRIM(LTRIM(${TITLE}, '"'))`),
};

export const filteredByProgress = (progress: ContentFilterProgress): SqlInjector =>
  PROGRESS_FILTERS[progress] ?? asItIs;

export const filteredByType = (type: ContentFilterType): SqlInjector => {
  const kind = TYPES[type];
  return kind ? (query) => query.where(`${TYPE} = ?`, kind) : asItIs;
};

/** An empty array means all levels. */
export const filteredByLevels = (levels: readonly number[]): SqlInjector =>
  levels.length > 0 ? (query) => query.where(`${DIFFICULTY} IN (?)`, levels) : asItIs;

/**
 * Sorts by level: the learner's own, then the harder ones, then the easier ones from hard to easy.
 */
export const sortedFromLevel =
  (level: number): SqlInjector =>
  (query) =>
    query.order(
      `CASE WHEN ${DIFFICULTY} < ? THEN 100 - ${DIFFICULTY} ELSE ${DIFFICULTY} END`,
      true,
      level,
    );

export const sortedBy = (sorting: ContentFilterSorting): SqlInjector => SORTINGS[sorting] ?? asItIs;
