import { ExpoSpeechRecognitionModule as recognizer } from "expo-speech-recognition";
import { clock } from "../clock";
import { timers } from "../timers";
import type { SpeechRecognition } from "./types";

const SERVICE = "com.google.android.tts";
const MOST_TEXTS = 3;
/** Milliseconds: those who listen decide sooner. */
const LONGEST_SILENCE = 15_000;
/** Milliseconds: a service that hangs would leave the microphone on. */
const LONGEST_STOP = 2000;

/** Without the service that hears best, the device's own one serves. */
const findService = () =>
  recognizer.getSpeechRecognitionServices().includes(SERVICE) ? SERVICE : undefined;

function start(language: string): void {
  // Both came with Android 13: who asks an older one for more than it knows is refused altogether.
  const isNew = recognizer.supportsRecording();
  recognizer.start({
    lang: language,
    interimResults: true,
    maxAlternatives: MOST_TEXTS,
    continuous: false,
    requiresOnDeviceRecognition: false,
    addsPunctuation: false,
    androidIntentOptions: {
      EXTRA_SPEECH_INPUT_COMPLETE_SILENCE_LENGTH_MILLIS: LONGEST_SILENCE,
      ...(isNew && { EXTRA_MASK_OFFENSIVE_WORDS: false }),
    },
    androidRecognitionServicePackage: findService(),
    recordingOptions: {
      persist: isNew,
      outputFileName: `recording_${clock.now()}.wav`,
    },
  });
}

export const speechRecognition = {
  async requestPermission() {
    if (!recognizer.isRecognitionAvailable()) return false;
    // Whoever asks leaves the application for a moment, even when the answer is known.
    const { granted } = await recognizer.getPermissionsAsync();
    return granted || (await recognizer.requestPermissionsAsync()).granted;
  },
  start(language, { onStart, onResult, onError, onEnd }) {
    let giveRecording: (path?: string) => void = () => {};
    const recording = new Promise<string | undefined>((resolve) => {
      giveRecording = resolve;
    });
    let isOver = false;
    // What is called later would reach the next recognition: the events don't say whose they are.
    const abort = () => {
      if (!isOver) recognizer.abort();
    };
    const stop = () => {
      if (isOver) return;
      recognizer.stop();
      timers.after(LONGEST_STOP, abort);
    };
    const release = () => {
      isOver = true;
      for (const listener of listeners) listener.remove();
      giveRecording();
    };
    const listeners = [
      recognizer.addListener("start", onStart),
      recognizer.addListener("result", ({ results, isFinal }) => {
        // A device that records would wait for another sentence.
        if (isFinal && recognizer.supportsRecording()) stop();
        onResult(
          results.map(({ transcript, confidence }) => ({ text: transcript, confidence })),
          isFinal,
        );
      }),
      recognizer.addListener("error", ({ error, message, code }) => {
        const kind = error === "speech-timeout" ? "no-speech" : error;
        onError(`${kind}: ${message}`, code ?? kind);
      }),
      recognizer.addListener("audioend", ({ uri }) => giveRecording(uri?.replace("file://", ""))),
      recognizer.addListener("end", () => {
        release();
        onEnd();
      }),
    ];
    try {
      start(language);
    } catch (error) {
      release();
      throw error;
    }
    return { stop, abort, recording };
  },
} satisfies SpeechRecognition;
