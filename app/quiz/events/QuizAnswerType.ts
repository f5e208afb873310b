export enum QuizAnswerType {
  ALREADY_KNOWN = "QuizAnswerTypeALREADY_KNOWN",
  CORRECT = "QuizAnswerTypeCORRECT",
  /** The learner has pressed "Don't know". */
  DONT_KNOWN = "QuizAnswerTypeDONT_KNOWN",
  INCORRECT = "QuizAnswerTypeINCORRECT",
  /** Not answered yet. */
  NONE = "QuizAnswerTypeNONE",
  /**
   * Like `WARNING`, only used while a typed answer is checked. The result is always right or wrong.
   */
  PARTIALLY_CORRECT = "QuizAnswerTypePARTIALLY_CORRECT",
  WARNING = "QuizAnswerTypeWARNING",
}
