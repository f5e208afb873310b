import { existsSync, readFileSync } from "node:fs";
import path from "node:path";

const LEAD = 0.5;
const GAP = 0.45;
const LETTERS_A_SECOND = 13;
const CHARACTERS_A_SECOND = 5.5;
const IN_CHARACTERS = /[\p{Script=Han}\p{Script=Hiragana}\p{Script=Katakana}\p{Script=Hangul}]/gu;

/** The length of each recording in seconds, by its id. It is measured when recording. */
export type Durations = Record<string, number>;

export function readDurations(learnt: string): Durations {
  const file = path.join(import.meta.dirname, learnt, "durations.generated.json");
  return existsSync(file) ? JSON.parse(readFileSync(file, "utf8")) : {};
}

export function estimateSeconds(text: string): number {
  const characters = text.match(IN_CHARACTERS)?.length ?? 0;
  const letters = text.length - characters;
  return 0.4 + characters / CHARACTERS_A_SECOND + letters / LETTERS_A_SECOND;
}

const toHundredths = (seconds: number) => Math.round(seconds * 100) / 100;

/** Places sentences one after another, with a short pause between them. */
export function makeTimeline(start: number) {
  let now = start + LEAD;
  return {
    place(seconds: number) {
      const place = { start: toHundredths(now), stop: toHundredths(now + seconds) };
      now += seconds + GAP;
      return place;
    },
    /** The time from the start until shortly after the last sentence, in whole seconds. */
    duration: () => Math.ceil(now - start + LEAD),
  };
}
