/** The `listtype` of change-log rows for items added to or removed from a playlist. */
export const PLAYLIST_ITEM_LIST = "playlist-item";
/** The `listtype` of change-log rows for answers to quiz questions. */
export const ANSWER_LISTS = { word: "word-answer", caption: "caption-answer" } as const;

/** The numbers for the kinds of items in the change log. */
const KIND_NUMBERS: Record<string, number> = {
  content: 1,
  video: 1,
  audio: 1,
  flashcard: 2,
  playlist: 3,
  "playlist-item": 4,
  answer: 5,
};

/** Returns 0 for unknown kinds. */
export const entityKindNumber = (kind: string): number => KIND_NUMBERS[kind] ?? 0;
