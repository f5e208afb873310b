export enum QuizEventStatus {
  NEW = "QuizEventStatusNEW",
  CURRENT = "QuizEventStatusCURRENT",
  ANSWERED_CORRECT = "QuizEventStatusANSWERED_CORRECT",
  ANSWERED_INCORRECT = "QuizEventStatusANSWERED_INCORRECT",
  ANSWERED_DONT_KNOW = "QuizEventStatusANSWERED_DONT_KNOW",
  MARK_ALREADY_KNOWN = "QuizEventStatusMARK_ALREADY_KNOWN",
  CARD = "QuizEventStatusCARD",
  /** Added after a wrong answer, to show the right one. */
  INSERTED = "QuizEventStatusINSERTED",
  UNKNOWN = "QuizEventStatusUNKNOWN",
}
