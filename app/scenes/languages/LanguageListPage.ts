/**
 * Names the steps of the language menu, used as `List`'s page state.
 */
export enum LanguageListPage {
  AVAILABLE,
  CURRENT,
  SELECT,
  SELECT_EXIST,
}
