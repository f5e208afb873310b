/**
 * Kinds of content to filter by, with `ALL` for no restriction.
 */
export enum ContentFilterType {
  ALL = "ContentFilterTypeALL",
  VIDEO = "ContentFilterTypeVIDEO",
  AUDIO = "ContentFilterTypeAUDIO",
  FLASHCARDS = "ContentFilterTypeFLASHCARDS",
  UNKNOWN = "ContentFilterTypeUNKNOWN",
}
