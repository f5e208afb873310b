import { existsSync, readFileSync } from "node:fs";
import path from "node:path";
import type { Content } from "../../content/types";
import { joinSounds } from "./joinSounds";
import { mp3File } from "./mp3";
import type { SongName } from "./music";

export const SONGS_FOLDER = path.join(import.meta.dirname, "songs");
const MUSIC_VIDEO = 2;

export function songOf({ format, slug }: Content): SongName | undefined {
  if (format !== MUSIC_VIDEO) return undefined;
  return slug.includes("bolero") ? "bolero" : "merry";
}

/** The full soundtrack of an item: its sentences at their times, with music if it is a song. */
export function contentSound(learnt: string, content: Content): Uint8Array {
  const song = path.join(SONGS_FOLDER, `${content.videoId}.mp3`);
  if (songOf(content) && existsSync(song)) return mp3File(readFileSync(song));
  return joinSounds(learnt, content.captions, content.start + content.duration);
}
