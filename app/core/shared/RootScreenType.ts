/**
 * Numbered by position, so inserting a member renumbers those after it.
 */
export enum RootScreenType {
  MIGRATION,
  NAVIGATION,
  SPLASH,
  WELCOME,
}
