import { speak, stop } from "expo-speech";
import type { TextToSpeech } from "./types";

export const textToSpeech = {
  speak: (text, utterance) =>
    new Promise<void>((resolve) => {
      const end = () => resolve();
      speak(text, { ...utterance, onDone: end, onStopped: end, onError: end });
    }),
  // What can't be stopped falls silent by itself.
  stop: () => void stop().catch(() => undefined),
} satisfies TextToSpeech;
