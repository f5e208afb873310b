/** The kind of a learnable item. */
export enum EntityType {
  VIDEO = "EntityTypeVIDEO",
  AUDIO = "EntityTypeAUDIO",
  FLASHCARD = "EntityTypeFLASHCARD",
  COURSE = "EntityTypeCOURSE",
  PLAYLIST = "EntityTypePLAYLIST",
  VOCAB = "EntityTypeVOCAB",
  /** The words and captions ready for review. */
  RFR = "EntityTypeRFR",
  ALREADY_KNOWN = "EntityTypeALREADY_KNOWN",
  UNKNOWN = "EntityTypeUNKNOWN",
}
