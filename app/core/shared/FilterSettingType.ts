/** A row of the content filter's settings. */
export enum FilterSettingType {
  SORTING = "SORTING",
  DIFFICULTY = "DIFFICULTY",
  PROGRESS = "PROGRESS",
  TOPICS = "TOPICS",
  FORMATS = "FORMATS",
  UNKNOWN = "",
}
