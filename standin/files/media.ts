import { existsSync } from "node:fs";
import path from "node:path";
import type { FileAnswer } from "../requests/answers";

/** Pictures, sounds and the video page. Each answers nothing for what doesn't exist. */
export interface Media {
  /** A word or sentence, spoken; MP3. */
  speech(id: number): Uint8Array | undefined;
  /** The whole sound of an audio content; MP3. */
  contentSound(pair: string, contentId: number): Uint8Array | undefined;
  /** The type is "content", "deck", "definitions-images", "user" or what else the application asks. */
  poster(pair: string, type: string, id: number, size: string): FileAnswer | undefined;
  /** A file of the hosted player: "" is the page itself. */
  player(file: string): FileAnswer | undefined;
}

export const NO_MEDIA: Media = {
  speech: () => undefined,
  contentSound: () => undefined,
  poster: () => undefined,
  player: () => undefined,
};

const MODULE = path.join(import.meta.dirname, "../media/media.ts");

/** Media are made by a workshop of their own; the server also runs without them. */
export async function loadMedia(): Promise<Media> {
  if (!existsSync(MODULE)) return NO_MEDIA;
  return (await import(/* @vite-ignore */ MODULE)).media;
}
