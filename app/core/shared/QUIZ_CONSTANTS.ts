/**
 * Rounds of a quiz: 1 to 3 ask for the transcription, 4 to 6 for the written form. Within each three, the
 * learner first chooses the answer, then puts it together, then types it.
 */
export const QUIZ_CONSTANTS = {
  CARD_ROUND_NUMBER: 0,
  SPEECH_ROUND_NUMBER: -1,
  PINYIN_ROUNDS_NUMBERS: [1, 2, 3],
  /** Also the number of correct answers after which an item counts as understood. */
  GAME_LEVEL_ROUNDS_COUNT: 3,
  /** Number of answers to choose from, including the correct one. */
  VARIANTS_COUNT: 4,
  GAME_MIN_WORDS_COUNT_FOR_CAPTION_QUESTIONS: 2,
  /** The highest accepted share of wrong letters in a spoken answer. */
  MAX_DIFFERENCE_FAULT: 0.6,
  /** The share of a sentence's words that a spoken answer must contain. Lower if the sentence contains a time. */
  DEFAULT_COINCIDENCE_COEFFICIENT: 0.7,
  DEFAULT_COINCIDENCE_COEFFICIENT_CONTAINS_TIME: 0.2,
  DEFAULT_LIMIT_ITEMS_NEW: 5,
  DEFAULT_LIMIT_ITEMS_RFR: 20,
  DEFAULT_LIMIT_ITEMS_RFR_WITH_NEW: 3,
  DEFAULT_LIMIT_ITEMS_ONE_BY_ONE: 20,
} as const;
