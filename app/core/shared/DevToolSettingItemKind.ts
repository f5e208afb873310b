/** The control that a row of the developer settings shows. */
export enum DevToolSettingItemKind {
  LINK,
  TEXT,
  TEXTFIELD,
  TOGGLER,
}
