import { createHash } from "node:crypto";
import type { Caption, Word } from "./types";

/*
 * No two things of a pair share an id:
 *   contents     1 to 999 (in the file's name)
 *   sets      1000 to 1999, courses 2000 to 2999 (written in their files)
 *   captions     from 100 000, their words from 10 000 000 (by place in the content)
 *   definitions, alternative words and recordings: by their text, so that a new line moves nothing
 */

/** From here on the server numbers the sets that learners make. */
export const FIRST_OWN_SET = 100_000;

export const captionId = (contentId: number, place: number) => 100_000 + contentId * 100 + place;

export const captionWordId = (caption: Caption, word: Word) => caption.id * 100 + word.order;

const hashed = (text: string) =>
  Number.parseInt(createHash("sha1").update(text).digest("hex").slice(0, 12), 16);

export const definitionId = (key: string) => 1_000_000_000 + (hashed(key) % 1_000_000_000);

export const alternativeId = (word: string) => 2_000_000_000 + (hashed(word) % 1_000_000_000);

export const speechId = (learnt: string, voice: string, text: string) =>
  100_000_000_000 + (hashed(`${learnt}/${voice}/${text}`) % 900_000_000_000);

export const sentenceHash = (text: string) => hashed(text.toLowerCase()).toString(36);

/** A number below `limit` that looks random and stays the same for a text. */
export const steadyNumber = (text: string, limit: number) => hashed(text) % limit;
