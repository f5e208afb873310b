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
