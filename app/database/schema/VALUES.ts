/** The names of item types in the database. */
export const VALUES = {
  ALREADY_KNOWN: "already_known",
  AUDIO: "audio",
  CONTENT: "content",
  COURSE: "course",
  COURSE_TYPE: "playlist",
  DECK: "deck",
  FLASHCARD: "flashcard",
  PLAYLIST: "playlist",
  VIDEO: "video",
} as const;
