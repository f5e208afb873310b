import { timers } from "../timers";
import type { TextToSpeech, Utterance } from "./types";

/** What was said since the last `holdTextToSpeech`. */
export let spoken: (Utterance & { text: string })[] = [];
let duration = 0;
let end: () => void = () => undefined;

/** How long each text takes, in milliseconds. */
export function holdTextToSpeech(milliseconds = 0): void {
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
