import { timers } from "../timers";
import type { TextToSpeech, Utterance } from "./types";

/** All texts that were spoken since the last call of `fakeTextToSpeech`. */
export let spoken: (Utterance & { text: string })[] = [];
let duration = 0;
let end: () => void = () => undefined;

/** Sets how long each text takes, in milliseconds. */
export function fakeTextToSpeech(milliseconds = 0): void {
  spoken = [];
  duration = milliseconds;
}

export const textToSpeech = {
  speak(text, utterance) {
    spoken.push({ text, ...utterance });
    return new Promise<void>((resolve) => {
      end = resolve;
      timers.after(duration, resolve);
    });
  },
  stop: () => end(),
} satisfies TextToSpeech;
