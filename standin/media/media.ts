import { existsSync, readFileSync } from "node:fs";
import path from "node:path";
import { loadPair } from "../content/load";
import { PAIR_CODES } from "../content/pairs";
import { FileResponse } from "../requests/responses";
import { svgOf } from "./draw/Drawing";
import { HEIGHT, WIDTH } from "./draw/scenes";
import { pictureName } from "./pictures";
import { filmOf } from "./player/filmOf";
import { contentSound } from "./sound/contentSound";
import { mp3File } from "./sound/mp3";
import { recordingsOf } from "./sound/Recordings";

const PAGE = path.join(import.meta.dirname, "player/page.html");
const POSTERS = path.join(import.meta.dirname, "posters");
const LANGUAGES = [...new Set(PAIR_CODES.map((code) => code.slice(0, 2)))];
const AN_HOUR = { "cache-control": "public, max-age=3600" };

function playerFile(name: string): FileResponse | undefined {
  if (!name) return new FileResponse(readFileSync(PAGE), "text/html; charset=utf-8");
  const { name: videoId, ext } = path.parse(name);
  const film = filmOf(videoId);
  if (!film) return undefined;
  if (ext === ".mp3") return new FileResponse(film.sound(), "audio/mpeg");
  const { duration, lines, shapes } = film;
  const picture = svgOf({ width: WIDTH, height: HEIGHT, shapes });
  return new FileResponse(
    Buffer.from(JSON.stringify({ duration, lines, picture })),
    "application/json",
  );
}

/** The pictures, sounds and videos that the app requests; undefined if they don't exist. */
export const media = {
  /** The recording of a word or sentence, as an MP3 file. */
  speech(id: number): Uint8Array | undefined {
    for (const learnt of LANGUAGES) {
      const frames = recordingsOf(learnt).get(id);
      if (frames) return mp3File(frames);
    }
    return undefined;
  },

  /** The full soundtrack of an item, as an MP3 file. */
  contentSound(pairCode: string, contentId: number): Uint8Array | undefined {
    const { learnt, contents } = loadPair(pairCode);
    const content = contents.find(({ id }) => id === contentId);
    return content && contentSound(learnt, content);
  },

  /** A picture. It has a single size: small enough for phones, and sharp enough for tablets. */
  poster(pairCode: string, type: string, id: number): FileResponse | undefined {
    const name = pictureName(loadPair(pairCode), type, id);
    const file = path.join(POSTERS, `${name}.webp`);
    return name && existsSync(file)
      ? new FileResponse(readFileSync(file), "image/webp", AN_HOUR)
      : undefined;
  },

  /** A file of the player page; "" is the page itself. */
  player: playerFile,
};
