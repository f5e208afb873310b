import { SHARED_DATE_KEYS } from "@/database/file/sharedDates";
import { ALIAS } from "@/database/schema/ALIAS";
import { SyncUnit } from "../SyncUnit";

const { SYNC_DATES } = ALIAS.USER;

/** Under which label and in which column of the learner's row each unit's date is. */
export const SYNC_DATE_COLUMNS = {
  alternative_words_last_sync_date: SYNC_DATES.ALTERNATIVE_WORDS,
  assignments_last_sync_date: SYNC_DATES.ASSIGNMENTS,
  comprehensible_last_sync_date: SYNC_DATES.COMPREHENSIBLE,
  content_status_last_sync_date: SYNC_DATES.CONTENT_STATUS,
  content_view_count_last_sync_date: SYNC_DATES.CONTENT_VIEWS_COUNT,
  daily_goal_last_sync_date: SYNC_DATES.DAILY_GOAL,
  examples_last_sync_date: SYNC_DATES.EXAMPLES,
  fluency_last_sync_date: SYNC_DATES.FLUENCY,
  linguistic_last_sync_date: SYNC_DATES.LINGUISTIC,
  list_last_sync_date: SYNC_DATES.LIST,
  courses_last_sync_date: SYNC_DATES.COURSES,
  flashcards_last_sync_date: SYNC_DATES.FLASHCARDS,
  playlist_last_sync_date: SYNC_DATES.PLAYLIST,
  rating_last_sync_date: SYNC_DATES.RATING,
  user_flashcard_last_sync_date: SYNC_DATES.USER_FLASHCARD,
  vocab_last_sync_date: SYNC_DATES.VOCAB,
  words_items_last_sync_date: SYNC_DATES.WORDS_ITEMS,
} as const;

export type SyncDateLabel = keyof typeof SYNC_DATE_COLUMNS;
/** Null, like a missing one, means never. */
export type SyncDates = Partial<Record<SyncDateLabel, number | null>>;

export const LABELS_OF_UNITS: Partial<Record<SyncUnit, SyncDateLabel>> = {
  [SyncUnit.ALTERNATIVE_WORDS]: "alternative_words_last_sync_date",
  [SyncUnit.ASSIGNMENTS]: "assignments_last_sync_date",
  [SyncUnit.COMPREHENSIBLE]: "comprehensible_last_sync_date",
  [SyncUnit.CONTENT_STATUS]: "content_status_last_sync_date",
  [SyncUnit.CONTENT_VIEWS]: "content_view_count_last_sync_date",
  [SyncUnit.DAILY_GOAL]: "daily_goal_last_sync_date",
  [SyncUnit.EXAMPLES]: "examples_last_sync_date",
  [SyncUnit.FLUENCY]: "fluency_last_sync_date",
  [SyncUnit.LINGUISTIC]: "linguistic_last_sync_date",
  [SyncUnit.LIST_CONTENT]: "list_last_sync_date",
  [SyncUnit.LIST_COURSES]: "courses_last_sync_date",
  [SyncUnit.LIST_FLASHCARDS]: "flashcards_last_sync_date",
  [SyncUnit.PLAYLISTS]: "playlist_last_sync_date",
  [SyncUnit.RATING]: "rating_last_sync_date",
  [SyncUnit.USER_FLASHCARD]: "user_flashcard_last_sync_date",
  [SyncUnit.VOCAB]: "vocab_last_sync_date",
  [SyncUnit.WORD_ITEM]: "words_items_last_sync_date",
};

/** What all learners of a language pair share on this device is dated in the key-value store. */
export const KEYS_OF_UNITS: Partial<Record<SyncUnit, string>> = {
  [SyncUnit.DEFINITIONS]: SHARED_DATE_KEYS.DEFINITIONS,
  [SyncUnit.JAPANESE_MAPPING]: SHARED_DATE_KEYS.JAPANESE_MAPPING,
};

/** They fetch everything each time, even for a learner who has no row yet. */
export const UNITS_WITHOUT_DATE: readonly SyncUnit[] = [
  SyncUnit.CTR_SORT,
  SyncUnit.PROGRESS,
  SyncUnit.RECOMBEE,
  SyncUnit.SCHOOL_PROGRESS,
  SyncUnit.TOPICS,
  SyncUnit.USER_ACHIEVEMENTS,
];
