/** The icon at the left of a form field; published as `TextFieldIcon` beside the field. */
export enum TextFieldIcon {
  NONE,
  EMAIL,
  LOCK,
}
