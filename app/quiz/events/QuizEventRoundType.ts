/** What kind of screen asks a question. */
export enum QuizEventRoundType {
  CARD = "QuizEventRoundTypeCARD",
  SELECT = "QuizEventRoundTypeSELECT",
  COMPOSE = "QuizEventRoundTypeCOMPOSE",
  /** Shows the answer after a wrong one. */
  COMPOSE_CORRECTION = "QuizEventRoundTypeCOMPOSE_CORRECTION",
  WRITE = "QuizEventRoundTypeWRITE",
  WRITE_CORRECTION = "QuizEventRoundTypeWRITE_CORRECTION",
  SPEECH = "QuizEventRoundTypeSPEECH",
}

const { CARD, SELECT, COMPOSE, COMPOSE_CORRECTION, WRITE, WRITE_CORRECTION, SPEECH } =
  QuizEventRoundType;

/** The learner fills in what is missing: for a word, the gap in a sentence. */
export const IS_FILLED_IN: Record<QuizEventRoundType, boolean> = {
  [CARD]: false,
  [SELECT]: true,
  [COMPOSE]: true,
  [COMPOSE_CORRECTION]: false,
  [WRITE]: true,
  [WRITE_CORRECTION]: false,
  [SPEECH]: false,
};
