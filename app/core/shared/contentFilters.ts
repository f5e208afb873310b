/** A row of the content filter's settings. */
export enum FilterSettingType {
  /**
   * These values lack the enum's name in front, unlike those of the enums below.
   */
  SORTING = "SORTING",
  DIFFICULTY = "DIFFICULTY",
  PROGRESS = "PROGRESS",
  TOPICS = "TOPICS",
  FORMATS = "FORMATS",
  UNKNOWN = "",
}

/**
 * The prefix keeps `ALL` and `UNKNOWN` from equalling those of `ContentFilterProgress`.
 */
export enum ContentFilterType {
  ALL = "ContentFilterTypeALL",
  VIDEO = "ContentFilterTypeVIDEO",
  AUDIO = "ContentFilterTypeAUDIO",
  FLASHCARDS = "ContentFilterTypeFLASHCARDS",
  UNKNOWN = "ContentFilterTypeUNKNOWN",
}

/**
 * Has no `ALL` or `UNKNOWN` to fall back on, unlike the other two content enums.
 */
export enum ContentFilterSorting {
  RECOMMENDED = "ContentFilterSortingRECOMMENDED",
  UPLOAD = "ContentFilterSortingUPLOAD",
  VIEWS = "ContentFilterSortingVIEWS",
  LENGTH = "ContentFilterSortingLENGTH",
  TITLE = "ContentFilterSortingTITLE",
}

export enum ContentFilterProgress {
  ALL = "ContentFilterProgressALL",
  LEARN = "ContentFilterProgressLEARN",
  REVIEW = "ContentFilterProgressREVIEW",
  COMPLETED = "ContentFilterProgressCOMPLETED",
  UNKNOWN = "ContentFilterProgressUNKNOWN",
}
