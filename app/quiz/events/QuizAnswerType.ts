export enum QuizAnswerType {
  ALREADY_KNOWN = "QuizAnswerTypeALREADY_KNOWN",
  CORRECT = "QuizAnswerTypeCORRECT",
  /** The learner didn't try. */
  DONT_KNOWN = "QuizAnswerTypeDONT_KNOWN",
  INCORRECT = "QuizAnswerTypeINCORRECT",
  /** Not answered yet. */
  NONE = "QuizAnswerTypeNONE",
  /** Only while a typed answer is looked at: a result is right or wrong. */
  PARTIALLY_CORRECT = "QuizAnswerTypePARTIALLY_CORRECT",
  WARNING = "QuizAnswerTypeWARNING",
}
