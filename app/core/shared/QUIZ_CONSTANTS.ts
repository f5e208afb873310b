/**
 * Rounds of a quiz: 1 to 3 ask for the transcription, 4 to 6 for the written form; in each three the
 * learner first selects, then composes, then writes the answer.
 */
export const QUIZ_CONSTANTS = {
  CARD_ROUND_NUMBER: 0,
  SPEECH_ROUND_NUMBER: -1,
  PINYIN_ROUNDS_NUMBERS: [1, 2, 3],
  /** Also how many right answers it takes to have understood an item. */
  GAME_LEVEL_ROUNDS_COUNT: 3,
  /** Of a select question: the right one among them. */
  VARIANTS_COUNT: 4,
  GAME_MIN_WORDS_COUNT_FOR_CAPTION_QUESTIONS: 2,
  /** How far a spoken answer may be from the expected one: wrong letters per letter. */
  MAX_DIFFERENCE_FAULT: 0.6,
  /** The share of a sentence's words that a spoken answer must contain; less when it tells a time. */
  DEFAULT_COINCIDENCE_COEFFICIENT: 0.7,
  DEFAULT_COINCIDENCE_COEFFICIENT_CONTAINS_TIME: 0.2,
  DEFAULT_LIMIT_ITEMS_NEW: 5,
  DEFAULT_LIMIT_ITEMS_RFR: 20,
  DEFAULT_LIMIT_ITEMS_RFR_WITH_NEW: 3,
  DEFAULT_LIMIT_ITEMS_ONE_BY_ONE: 20,
} as const;
