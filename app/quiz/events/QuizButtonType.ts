/** The states of the main button, which is below each question. */
export enum QuizButtonType {
  CANT_SPEAK = "QuizButtonTypeCANT_SPEAK",
  CONTINUE = "QuizButtonTypeCONTINUE",
  CONTINUE_SUCCESS = "QuizButtonTypeCONTINUE_SUCCESS",
  CONTINUE_FAIL = "QuizButtonTypeCONTINUE_FAIL",
  CONTINUE_WARNING = "QuizButtonTypeCONTINUE_WARNING",
  DONT_KNOW = "QuizButtonTypeDONT_KNOW",
  CHECK = "QuizButtonTypeCHECK",
  GOT_IT = "QuizButtonTypeGOT_IT",
  SHOW_DEFINITION = "QuizButtonTypeSHOW_DEFINITION",
}
