/**
 * Orders for a list of contents, without an `ALL` or `UNKNOWN`.
 */
export enum ContentFilterSorting {
  RECOMMENDED = "ContentFilterSortingRECOMMENDED",
  UPLOAD = "ContentFilterSortingUPLOAD",
  VIEWS = "ContentFilterSortingVIEWS",
  LENGTH = "ContentFilterSortingLENGTH",
  TITLE = "ContentFilterSortingTITLE",
}
