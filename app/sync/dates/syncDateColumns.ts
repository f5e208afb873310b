import { SHARED_DATE_KEYS } from "@/database/file/sharedDates";
import { ALIAS } from "@/database/schema/ALIAS";
import { SyncUnit } from "../SyncUnit";

const { SYNC_DATES } = ALIAS.USER;

/** The columns for dates in the learner's row, by label. */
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
/** A date that is null or missing means that the unit has never succeeded. */
export type SyncDates = Partial<Record<SyncDateLabel, number | null>>;

interface DatePlace {
  /** The label of a column in the learner's row. */
  label?: SyncDateLabel;
  /**
   * A key in the key-value store, for data that all learners of a language pair share on this
   * device.
   */
  key?: string;
}

/** Where each unit's date is stored. Most units without a date download everything each time. */
export const DATE_PLACES: Record<SyncUnit, DatePlace | undefined> = {
  [SyncUnit.ALTERNATIVE_WORDS]: { label: "alternative_words_last_sync_date" },
  [SyncUnit.ASSIGNMENTS]: { label: "assignments_last_sync_date" },
  [SyncUnit.COMPREHENSIBLE]: { label: "comprehensible_last_sync_date" },
  [SyncUnit.CONTENT_STATUS]: { label: "content_status_last_sync_date" },
  [SyncUnit.CONTENT_VIEWS]: { label: "content_view_count_last_sync_date" },
  [SyncUnit.CTR_SORT]: undefined,
  [SyncUnit.DAILY_GOAL]: { label: "daily_goal_last_sync_date" },
  [SyncUnit.DEFINITIONS]: { key: SHARED_DATE_KEYS.DEFINITIONS },
  [SyncUnit.EXAMPLES]: { label: "examples_last_sync_date" },
  [SyncUnit.FLUENCY]: { label: "fluency_last_sync_date" },
  [SyncUnit.JAPANESE_MAPPING]: { key: SHARED_DATE_KEYS.JAPANESE_MAPPING },
  [SyncUnit.LINGUISTIC]: { label: "linguistic_last_sync_date" },
  [SyncUnit.LIST_CONTENT]: { label: "list_last_sync_date" },
  [SyncUnit.LIST_COURSES]: { label: "courses_last_sync_date" },
  [SyncUnit.LIST_FLASHCARDS]: { label: "flashcards_last_sync_date" },
  [SyncUnit.PLAYLISTS]: { label: "playlist_last_sync_date" },
  [SyncUnit.PROGRESS]: undefined,
  [SyncUnit.RATING]: { label: "rating_last_sync_date" },
  [SyncUnit.RECOMBEE]: undefined,
  [SyncUnit.SCHOOL_PROGRESS]: undefined,
  [SyncUnit.TOPICS]: undefined,
  [SyncUnit.UNDEFINED]: undefined,
  [SyncUnit.USER_ACHIEVEMENTS]: undefined,
  // This unit has no date. `{}` instead of `undefined` makes it fail if the learner has no row.
  [SyncUnit.USER_DATA_AND_SETTINGS]: {},
  [SyncUnit.USER_FLASHCARD]: { label: "user_flashcard_last_sync_date" },
  [SyncUnit.VOCAB]: { label: "vocab_last_sync_date" },
  [SyncUnit.WORD_ITEM]: { label: "words_items_last_sync_date" },
};
