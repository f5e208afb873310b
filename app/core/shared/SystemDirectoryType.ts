/**
 * Identifies a directory by a prefixed name, not by its path.
 */
export enum SystemDirectoryType {
  BUNDLE = "SystemDirectoryTypeBUNDLE",
  CACHE = "SystemDirectoryTypeCACHE",
  DOCUMENT = "SystemDirectoryTypeDOCUMENT",
  LIBRARY = "SystemDirectoryTypeLIBRARY",
}
