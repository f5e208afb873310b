export enum QuizAnswerType {
  ALREADY_KNOWN = "QuizAnswerTypeALREADY_KNOWN",
  CORRECT = "QuizAnswerTypeCORRECT",
  /** The learner has pressed "Don't know". */
  DONT_KNOWN = "QuizAnswerTypeDONT_KNOWN",
  INCORRECT = "QuizAnswerTypeINCORRECT",
  /** Not answered yet. */
  NONE = "QuizAnswerTypeNONE",
  /**
   * Only used for the text in an answer field, like `WARNING`. An event never has these results.
   */
  PARTIALLY_CORRECT = "QuizAnswerTypePARTIALLY_CORRECT",
  WARNING = "QuizAnswerTypeWARNING",
}
