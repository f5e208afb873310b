/** Why a question is in the quiz. */
export enum QuizEventSection {
  UNKNOWN = "QuizEventSection",
  NEW = "QuizEventSectionNEW",
  HIGH_LEVEL = "QuizEventSectionHIGH_LEVEL",
  READY_FOR_REVIEW = "QuizEventSectionREADY_FOR_REVIEW",
  UNDERSTOOD = "QuizEventSectionUNDERSTOOD",
  NOT_UNDERSTOOD = "QuizEventSectionNOT_UNDERSTOOD",
  /** Added while the quiz was running. */
  INSERTED = "QuizEventSectionINSERTED",
}
