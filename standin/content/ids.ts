import { createHash } from "node:crypto";
import type { Caption, Word } from "./types";

/*
 * How the sample content gets its ids, which are unique within a language pair:
 *   items       1 to 999, in the file's name
 *   sets        1000 to 1999, in sets.txt
 *   courses     2000 to 2999, in courses.txt
 *   captions    from 100 000, by their position in the item; their words from 10 000 000
 *   all others  a hash of their text, so that adding a line changes no other id
 */

/** The id of the first set that a learner creates; the next ones follow it. */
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

/** A number below `limit` that looks random, but is always the same for the same text. */
export const steadyNumber = (text: string, limit: number) => hashed(text) % limit;
