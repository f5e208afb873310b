/** Tables that a sign-out doesn't empty. Almost all of their data is the same for all learners. */
const SERVICE_TABLES = {
  ALTERNATIVE_WORD: "QVAlternativeWord",
  CAPTION: "QVCaption",
  CHARACTER_MAPPING: "QVCharacterMapping",
  CONTENT: "QVContent",
  CONTENT_TOPIC: "QVContentTopic",
  CONTENT_VIEWS: "QVContentViewsCount",
  COURSE: "QVCourse",
  COURSE_ENTITY: "QVCourseEntity",
  CTR: "QVCtrSortContent",
  DEFINITION: "QVDefinition",
  DEFINITION_PREVIEW_CAPTION: "QVDefinitionPreviewCaption",
  EXAMPLE: "QVExample",
  FLASHCARD_WORD: "QVFlashcardWord",
  FORMAT: "QVFormat",
  IGNORED_PART_OF_SPEECH: "QVIgnoredPartOfSpeech",
  LINGUISTIC_PART_OF_SPEECH: "QVLinguisticPartOfSpeech",
  LINGUISTIC_PERSON: "QVLinguisticPerson",
  LINGUISTIC_QUANTITY: "QVLinguisticQuantity",
  LINGUISTIC_STYLE: "QVLinguisticStyle",
  LINGUISTIC_TENSE: "QVLinguisticTense",
  RECOMBEE: "QVRecombee",
  TOPIC: "QVTopic",
  WORD: "QVWord",
  WORD_ITEM: "QVWordItem",
} as const;

/**
 * Tables with the learner's data. A sign-out empties them, except for the official flashcard sets,
 * unless there are unsent changes.
 */
export const LEARNER_TABLES = {
  ASSIGNMENTS: "QVAssignment",
  COMPREHENSIBLE: "QVComprehensible",
  CONTENT_STATUS: "QVContentStatus",
  DAILY_GOAL_CALENDAR: "QVDailyGoalCalendar",
  DAILY_STREAK: "QVDailyStreak",
  DOWNLOADED: "QVDownloaded",
  FLASHCARD: "QVFlashcard",
  FLUENCY: "QVFluency",
  GAME_POINTS: "QVGamePoints",
  LEARNING: "QVLearning",
  OFFLINE_CONNECTION: "QVOfflineConnection",
  OFFLINE_LIST: "QVOfflineList",
  PLAYLIST: "QVPlaylist",
  PLAYLIST_ITEM: "QVPlaylistItem",
  PROGRESS: "QVProgress",
  RATING: "QVRating",
  USER: "QVUser",
  USER_FLASHCARD: "QVUserFlashcard",
  VOCAB: "QVVocab",
} as const;

/**
 * Tables with learners' data from the oldest Android versions. They only exist until a migration
 * has copied them.
 */
export const OLD_LEARNER_TABLES = { FLUENCY: "QVFluency_a", USER: "QVUser_a" } as const;

/** The tables that each language pair's database has. */
export const TABLES = { ...SERVICE_TABLES, ...LEARNER_TABLES } as const;
