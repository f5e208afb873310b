/*
 * Holds two fixed lists of sync units: a broad one, and the part of it that belongs to the
 * learner.
 */
import { SyncUnit } from "../SyncUnit";

/**
 * Contains all nine units of `LOGIN_SYNC_UNITS`. `readonly` only prevents changes at compile time
 * and only through this type, so code that wants to append units should copy the list first.
 */
export const ALL_SYNC_UNITS: readonly SyncUnit[] = [
  SyncUnit.USER_DATA_AND_SETTINGS,
  SyncUnit.ALTERNATIVE_WORDS,
  SyncUnit.COMPREHENSIBLE,
  SyncUnit.CONTENT_STATUS,
  SyncUnit.CONTENT_VIEWS,
  SyncUnit.CTR_SORT,
  SyncUnit.DAILY_GOAL,
  SyncUnit.DEFINITIONS,
  SyncUnit.EXAMPLES,
  SyncUnit.FLUENCY,
  SyncUnit.LINGUISTIC,
  SyncUnit.LIST_CONTENT,
  SyncUnit.LIST_COURSES,
  SyncUnit.LIST_FLASHCARDS,
  SyncUnit.PROGRESS,
  SyncUnit.PLAYLISTS,
  SyncUnit.RATING,
  SyncUnit.RECOMBEE,
  SyncUnit.SCHOOL_PROGRESS,
  SyncUnit.TOPICS,
  SyncUnit.USER_ACHIEVEMENTS,
  SyncUnit.USER_FLASHCARD,
  SyncUnit.VOCAB,
  SyncUnit.WORD_ITEM,
];

/** What belongs to the learner. */
export const LOGIN_SYNC_UNITS: readonly SyncUnit[] = [
  SyncUnit.USER_DATA_AND_SETTINGS,
  SyncUnit.CONTENT_STATUS,
  SyncUnit.DAILY_GOAL,
  SyncUnit.FLUENCY,
  SyncUnit.PLAYLISTS,
  SyncUnit.SCHOOL_PROGRESS,
  SyncUnit.USER_ACHIEVEMENTS,
  SyncUnit.USER_FLASHCARD,
  SyncUnit.VOCAB,
];
