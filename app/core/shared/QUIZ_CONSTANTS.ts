/**
 * Rounds 1 to 3 of a quiz ask for the transcription, 4 to 6 for the written form. In each group,
 * the learner first chooses the answer, then puts it together, and finally types it. Sentences are
 * never typed: in the last round, the learner chooses each word from several.
 */
export const QUIZ_CONSTANTS = {
  CARD_ROUND_NUMBER: 0,
  SPEECH_ROUND_NUMBER: -1,
  PINYIN_ROUNDS_NUMBERS: [1, 2, 3],
  /** Rounds in each group. An item is understood after this many correct answers in each. */
  GAME_LEVEL_ROUNDS_COUNT: 3,
  /** Number of answers to choose from, including the correct one. */
  VARIANTS_COUNT: 4,
  GAME_MIN_WORDS_COUNT_FOR_CAPTION_QUESTIONS: 2,
  /** The highest accepted share of wrong letters in a spoken answer. */
  MAX_DIFFERENCE_FAULT: 0.6,
  DEFAULT_COINCIDENCE_COEFFICIENT: 0.7,
  /** The share of a sentence's words that a spoken answer must contain if it mentions a time. */
  DEFAULT_COINCIDENCE_COEFFICIENT_CONTAINS_TIME: 0.2,
  DEFAULT_LIMIT_ITEMS_NEW: 5,
  DEFAULT_LIMIT_ITEMS_RFR: 20,
  DEFAULT_LIMIT_ITEMS_RFR_WITH_NEW: 3,
  DEFAULT_LIMIT_ITEMS_ONE_BY_ONE: 20,
} as const;
