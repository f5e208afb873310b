/** The list kind of what was put into playlists or taken out of them. */
export const PLAYLIST_ITEM_LIST = "playlist-item";

/** How change-log rows name the kind of what changed. */
const KIND_NUMBERS: Record<string, number> = {
  content: 1,
  video: 1,
  audio: 1,
  flashcard: 2,
  playlist: 3,
  "playlist-item": 4,
  answer: 5,
};

/** 0 for any other kind. */
export const entityKindNumber = (kind: string): number => KIND_NUMBERS[kind] ?? 0;
