/**
 * The kind of a details button, independent of its `DetailsButtonState`.
 */
export enum DetailsButtonType {
  PLAY = "DetailsButtonTypePLAY",
  QUIZ = "DetailsButtonTypeQUIZ",
  DIALOGUE = "DetailsButtonTypeDIALOGUE",
  LESSON = "DetailsButtonTypeLESSON",
}
