import { getAvailableVoicesAsync, isSpeakingAsync, speak, stop, type Voice } from "expo-speech";
import { timers } from "../timers";
import type { TextToSpeech } from "./types";

/** Milliseconds: an engine that the system has shut down never says that it is silent. */
const LONGEST_START = 5000;

let voices: Promise<Voice[]> | undefined;
let latestCall = 0;

/** Ends when the engine is ready. */
function readVoices(): Promise<Voice[]> {
  voices ??= getAvailableVoicesAsync().catch(() => {
    voices = undefined;
    return [];
  });
  return voices;
}

/** The engine's usual voice of a country: the library asks for the language alone. */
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
        // An engine that isn't ready can't be stopped: it would say all words that were ever pressed.
        if (call !== latestCall) return end();
        speak(text, { language, rate, voice, onDone: end, onStopped: end, onError: end });
      };
      start().catch(reject);
    }),
  stop() {
    latestCall++;
    // What can't be stopped falls silent by itself.
    stop().catch(() => undefined);
  },
} satisfies TextToSpeech;
