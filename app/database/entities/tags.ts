import { EntityType } from "@/core/shared/EntityType";
import { currentSetId } from "../flashcards/setNumbers";

type OtherKind = "flashcard" | "course" | "playlist" | "vocab" | "rfr" | "alreadyKnown" | "unknown";

/**
 * A tag that distinguishes videos from audio. Used for the play-next queue, downloads and
 * deletions.
 */
export type MediaTag = `${"video" | "audio" | OtherKind}-${number}`;

/**
 * A tag that uses "content" for both videos and audio, as the database does. Used for progress,
 * ratings and the pages of items.
 */
export type ContentTag = `${"content" | OtherKind}-${number}`;

const TYPES = new Map([
  ["audio", EntityType.AUDIO],
  ["video", EntityType.VIDEO],
  // An item with this tag can also be audio, but only its database row tells.
  ["content", EntityType.VIDEO],
  ["flashcard", EntityType.FLASHCARD],
  ["course", EntityType.COURSE],
  ["playlist", EntityType.PLAYLIST],
  ["vocab", EntityType.VOCAB],
  ["rfr", EntityType.RFR],
  ["alreadyknown", EntityType.ALREADY_KNOWN],
]);

/** Splits a tag such as "video-12" into its kind and ID. Doesn't check whether they are valid. */
export function readTag(tag: string): [kind: string, id: string | undefined] {
  const [kind = "", id] = tag.split("-");
  return [kind, id];
}

export function idOfTag(tag: string): number | undefined {
  const id = Number.parseInt(readTag(tag)[1] ?? "", 10);
  return Number.isNaN(id) ? undefined : currentSetId(id);
}

export const typeOfTag = (tag: string): EntityType =>
  TYPES.get(readTag(tag)[0].toLowerCase()) ?? EntityType.UNKNOWN;
