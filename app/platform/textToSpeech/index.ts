import { timers } from "../timers";
import type { TextToSpeech, Utterance } from "./types";

/**
 * In milliseconds. After this time, the text is spoken with the voices that have loaded so far.
 * Browsers only start to load voices when they are requested.
 */
const LONGEST_WAIT_FOR_VOICES = 300;
const SHORTEST_SILENCE = 600;
const SILENCE_PER_CHARACTER = 70;

let waitForVoices: Promise<void> | undefined;
let stopRunning = () => {};
/**
 * Keeps a reference to the utterance. Without one, some browsers delete it and never report its
 * end.
 */
let heldUtterance: SpeechSynthesisUtterance | undefined;

const readVoices = () => globalThis.speechSynthesis?.getVoices() ?? [];

const startReadingVoices = () =>
  new Promise<void>((resolve) => {
    if (!globalThis.speechSynthesis || readVoices().length > 0) return resolve();
    speechSynthesis.addEventListener("voiceschanged", () => resolve(), { once: true });
    timers.after(LONGEST_WAIT_FOR_VOICES, resolve);
  });

/** Finds a voice from the right region, or else from another one with the same language. */
async function findVoice(language: string): Promise<SpeechSynthesisVoice | undefined> {
  waitForVoices ??= startReadingVoices();
  await waitForVoices;
  // Voices that load later are available for the next text.
  const known = readVoices();
  // Some systems write "pt_BR" instead of "pt-BR".
  const find = (start: string) =>
    known.find(({ lang }) => `${lang.replace("_", "-")}-`.startsWith(`${start}-`));
  return find(language) ?? find(language.split("-")[0] ?? "");
}

function say(text: string, rate: number, voice: SpeechSynthesisVoice, onEnd: () => void): void {
  heldUtterance = new SpeechSynthesisUtterance(text);
  const { lang } = voice;
  Object.assign(heldUtterance, { voice, lang, rate, onend: onEnd, onerror: onEnd });
  speechSynthesis.speak(heldUtterance);
}

async function speak(text: string, { language, rate }: Utterance, onEnd: () => void) {
  let isStopped = false;
  stopRunning = () => {
    isStopped = true;
    onEnd();
  };
  const voice = await findVoice(language);
  if (isStopped) return;
  if (voice) return say(text, rate, voice, onEnd);
  // Without a voice, wait as long as speaking would take, so that whatever follows doesn't start
  // early.
  timers.after(Math.max(SHORTEST_SILENCE, text.length * SILENCE_PER_CHARACTER) / rate, onEnd);
}

export const textToSpeech = {
  speak(text, utterance) {
    textToSpeech.stop();
    return new Promise<void>((resolve, reject) => {
      speak(text, utterance, resolve).catch(reject);
    });
  },
  stop() {
    stopRunning();
    globalThis.speechSynthesis?.cancel();
  },
} satisfies TextToSpeech;
