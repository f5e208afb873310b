/** The kinds of data that are synced with the server. Each has its own unit. */
export enum SyncUnit {
  ALTERNATIVE_WORDS = "SyncUnitALTERNATIVE_WORDS",
  ASSIGNMENTS = "SyncUnitASSIGNMENTS",
  COMPREHENSIBLE = "SyncUnitCOMPREHENSIBLE",
  CONTENT_STATUS = "SyncUnitCONTENT_STATUS",
  CONTENT_VIEWS = "SyncUnitCONTENT_VIEWS",
  CTR_SORT = "SyncUnitCTR_SORT",
  DAILY_GOAL = "SyncUnitDAILY_GOAL",
  DEFINITIONS = "SyncUnitDEFINITIONS",
  EXAMPLES = "SyncUnitEXAMPLES",
  FLUENCY = "SyncUnitFLUENCY",
  JAPANESE_MAPPING = "SyncUnitJAPANESE_MAPPING",
  LINGUISTIC = "SyncUnitLINGUISTIC",
  LIST_CONTENT = "SyncUnitLIST_CONTENT",
  LIST_COURSES = "SyncUnitLIST_COURSES",
  /** Keep this typo: the unit has always had this name in logs. */
  LIST_FLASHCARDS = "SyncUnitLIST_FLAHCARDS",
  PLAYLISTS = "SyncUnitPLAYLISTS",
  PROGRESS = "SyncUnitPROGRESS",
  RATING = "SyncUnitRATING",
  RECOMBEE = "SyncUnitRECOMBEE",
  SCHOOL_PROGRESS = "SyncUnitSCHOOL_PROGRESS",
  TOPICS = "SyncUnitTOPICS",
  USER_ACHIEVEMENTS = "SyncUnitUSER_ACHIEVEMENTS",
  USER_DATA_AND_SETTINGS = "SyncUnitUSER_DATA_AND_SETTINGS",
  USER_FLASHCARD = "SyncUnitUSER_FLASHCARD",
  VOCAB = "SyncUnitVOCAB",
  WORD_ITEM = "SyncUnitWORD_ITEM",
  UNDEFINED = "SyncUnitUNDEFINED",
}

/** Units for the learner's own data. */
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

/**
 * If one of these units fails, the app counts as not synced. Two lists of the catalog are included
 * because they also sync the learner's favorites and own flashcard sets.
 */
export const UNITS_WITH_LEARNERS_DATA: readonly SyncUnit[] = [
  ...LOGIN_SYNC_UNITS,
  SyncUnit.LIST_CONTENT,
  SyncUnit.LIST_FLASHCARDS,
];
