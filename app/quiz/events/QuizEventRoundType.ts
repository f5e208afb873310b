/** The kinds of questions and cards, which determine the screen. */
export enum QuizEventRoundType {
  CARD = "QuizEventRoundTypeCARD",
  SELECT = "QuizEventRoundTypeSELECT",
  COMPOSE = "QuizEventRoundTypeCOMPOSE",
  /** Shows the right answer after a wrong one. */
  COMPOSE_CORRECTION = "QuizEventRoundTypeCOMPOSE_CORRECTION",
  WRITE = "QuizEventRoundTypeWRITE",
  WRITE_CORRECTION = "QuizEventRoundTypeWRITE_CORRECTION",
  SPEECH = "QuizEventRoundTypeSPEECH",
}

const { CARD, SELECT, COMPOSE, COMPOSE_CORRECTION, WRITE, WRITE_CORRECTION, SPEECH } =
  QuizEventRoundType;

/**
 * Whether the learner fills in an answer. Questions about words then need a sentence with a gap.
 */
export const IS_FILLED_IN: Record<QuizEventRoundType, boolean> = {
  [CARD]: false,
  [SELECT]: true,
  [COMPOSE]: true,
  [COMPOSE_CORRECTION]: false,
  [WRITE]: true,
  [WRITE_CORRECTION]: false,
  [SPEECH]: false,
};
