/** The kinds of list edits that the offline change log keeps. */
export enum OfflineTrackType {
  FAVORITE,
  PLAYLIST,
  PLAYLIST_ITEM,
  RECENTLY_USED,
  REFRESH_USER_FLASHCARD,
}
