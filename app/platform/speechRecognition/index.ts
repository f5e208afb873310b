import { recordSpeech } from "./recordSpeech";
import type { HeardText, SpeechRecognition } from "./types";

/**
 * The speech recognition of browsers, which TypeScript's types don't include. Some browsers only
 * have it with a prefix.
 */
interface BrowserRecognizer {
  lang: string;
  interimResults: boolean;
  maxAlternatives: number;
  onstart: () => void;
  onresult: (event: { results: SpeechRecognitionResultList }) => void;
  onerror: (event: { error: string; message: string }) => void;
  onend: () => void;
  start(): void;
  stop(): void;
  abort(): void;
}
type RecognizerNames = "SpeechRecognition" | "webkitSpeechRecognition";
type WithRecognizer = Partial<Record<RecognizerNames, new () => BrowserRecognizer>>;

const MOST_TEXTS = 3;

const findRecognizer = () => {
  const { SpeechRecognition, webkitSpeechRecognition } = globalThis as WithRecognizer;
  return SpeechRecognition ?? webkitSpeechRecognition;
};

/**
 * Joins the parts of what was said. Browsers return the final and the preliminary part separately.
 */
function textsOf(results: readonly SpeechRecognitionResult[]): HeardText[] {
  const count = Math.max(...results.map(({ length }) => length));
  return Array.from({ length: count }, (_, at) => {
    const parts = results.flatMap((result) => result[at] ?? result[0] ?? []);
    return {
      text: parts.map(({ transcript }) => transcript).join(""),
      confidence: Math.min(...parts.map(({ confidence }) => confidence)),
    };
  });
}

/** Turns the microphone on for a moment, so that the browser asks the learner for permission. */
async function askForMicrophone(): Promise<boolean> {
  try {
    const stream = await navigator.mediaDevices.getUserMedia({ audio: true });
    for (const track of stream.getTracks()) track.stop();
    return true;
  } catch {
    // The learner has refused, or there is no microphone.
    return false;
  }
}

export const speechRecognition = {
  async requestPermission() {
    if (!findRecognizer() || !navigator.mediaDevices) return false;
    const { state } = await navigator.permissions.query({ name: "microphone" as PermissionName });
    return state === "prompt" ? askForMicrophone() : state === "granted";
  },
  start(language, { onStart, onResult, onError, onEnd }) {
    const Recognizer = findRecognizer();
    if (!Recognizer) throw new Error("This browser recognizes no speech.");
    const recognizer = new Recognizer();
    const recorder = recordSpeech();
    const end = () => {
      recorder.stop();
      onEnd();
    };
    Object.assign(recognizer, {
      lang: language,
      interimResults: true,
      maxAlternatives: MOST_TEXTS,
      onstart: onStart,
      onresult({ results }) {
        const all = [...results];
        onResult(
          textsOf(all),
          all.every(({ isFinal }) => isFinal),
        );
      },
      onerror: ({ error, message }) => onError(`${error}: ${message}`, error),
      onend: end,
    } satisfies Partial<BrowserRecognizer>);
    recognizer.start();
    return {
      stop: () => recognizer.stop(),
      abort: () => recognizer.abort(),
      recording: recorder.recording,
    };
  },
} satisfies SpeechRecognition;
