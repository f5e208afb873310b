/**
 * The prefix in each value keeps `ALL` distinct from `ContentFilterType.ALL`.
 */
export enum ContentFilterProgress {
  ALL = "ContentFilterProgressALL",
  LEARN = "ContentFilterProgressLEARN",
  REVIEW = "ContentFilterProgressREVIEW",
  COMPLETED = "ContentFilterProgressCOMPLETED",
  UNKNOWN = "ContentFilterProgressUNKNOWN",
}
