import { EntityType } from "@/core/shared/EntityType";
import { currentSetId } from "../flashcards/setNumbers";

type OtherKind = "flashcard" | "course" | "playlist" | "vocab" | "rfr" | "alreadyKnown" | "unknown";

/** Tells videos from audios: for the play-next queue, downloads and deletions. */
export type MediaTag = `${"video" | "audio" | OtherKind}-${number}`;

/** Calls both "content", as stored rows do: for progress, ratings and the pages of items. */
export type ContentTag = `${"content" | OtherKind}-${number}`;

const TYPES = new Map([
  ["audio", EntityType.AUDIO],
  ["video", EntityType.VIDEO],
  // Only the content's own row tells whether it is an audio.
  ["content", EntityType.VIDEO],
  ["flashcard", EntityType.FLASHCARD],
  ["course", EntityType.COURSE],
  ["playlist", EntityType.PLAYLIST],
  ["vocab", EntityType.VOCAB],
  ["rfr", EntityType.RFR],
  ["alreadyknown", EntityType.ALREADY_KNOWN],
]);

/** The kind and the id as they stand in a tag such as "video-12". */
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
