export enum CardCommentPosition {
  /** After the title, in its paragraph. */
  RIGHT,
  BOTTOM,
}
