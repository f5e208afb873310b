import { getAvailableVoicesAsync, isSpeakingAsync, speak, stop, type Voice } from "expo-speech";
import { timers } from "../timers";
import type { TextToSpeech } from "./types";

/**
 * In milliseconds. If the engine isn't speaking after this time, `speak` resolves, because an
 * engine that the system has shut down never reports the end of a text.
 */
const LONGEST_START = 5000;

let voices: Promise<Voice[]> | undefined;
let latestCall = 0;

/** Resolves to the engine's voices as soon as the engine is ready. */
function readVoices(): Promise<Voice[]> {
  voices ??= getAvailableVoicesAsync().catch(() => {
    voices = undefined;
    return [];
  });
  return voices;
}

/**
 * Finds the engine's default voice for a region, such as Brazil. The library itself only looks at
 * the language.
 */
async function findVoice(language: string): Promise<string | undefined> {
  const names = [`${language}-language`, language];
  const known = await readVoices();
  return known.find(({ identifier }) => names.includes(identifier))?.identifier;
}

export const textToSpeech = {
  speak: (text, { language, rate }) =>
    new Promise<void>((resolve, reject) => {
      const call = ++latestCall;
      const watch = timers.after(LONGEST_START, async () => {
        if (!(await isSpeakingAsync())) resolve();
      });
      const end = () => {
        timers.cancel(watch);
        resolve();
      };
      const start = async () => {
        const voice = await findVoice(language);
        // An engine can't be stopped until it is ready. Without this check, it would then say
        // everything that the learner has pressed meanwhile.
        if (call !== latestCall) return end();
        speak(text, { language, rate, voice, onDone: end, onStopped: end, onError: end });
      };
      start().catch(reject);
    }),
  stop() {
    latestCall++;
    // If this fails, the current text is spoken to its end.
    stop().catch(() => undefined);
  },
} satisfies TextToSpeech;
