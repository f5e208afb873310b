/**
 * Selects the icon that a rounded button draws before its title.
 */
export enum RBIconType {
  NONE,
  APPLE,
  EMAIL,
  CUSTOM,
  PLUS,
}
