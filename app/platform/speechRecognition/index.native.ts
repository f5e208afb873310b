import { ExpoSpeechRecognitionModule as recognizer } from "expo-speech-recognition";
import { clock } from "../clock";
import { timers } from "../timers";
import type { SpeechRecognition } from "./types";

const SERVICE = "com.google.android.tts";
const MOST_TEXTS = 3;
/**
 * In milliseconds. The device stops listening after this silence. Only a safeguard: the app itself
 * stops after a shorter one.
 */
const LONGEST_SILENCE = 15_000;
/**
 * In milliseconds. A service that hasn't ended this long after `stop` is aborted, or else the
 * microphone would stay on.
 */
const LONGEST_STOP = 2000;

/** Finds the service with the best results. If it is missing, the device's own service is used. */
const findService = () =>
  recognizer.getSpeechRecognitionServices().includes(SERVICE) ? SERVICE : undefined;

function start(language: string): void {
  // Recordings and `EXTRA_MASK_OFFENSIVE_WORDS` require Android 13. Older versions refuse to start
  // with these options.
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
    // Check the permission first: requesting it puts the app into the background for a moment, even
    // if it has already been granted.
    const { granted } = await recognizer.getPermissionsAsync();
    return granted || (await recognizer.requestPermissionsAsync()).granted;
  },
  start(language, { onStart, onResult, onError, onEnd }) {
    let giveRecording: (path?: string) => void = () => {};
    const recording = new Promise<string | undefined>((resolve) => {
      giveRecording = resolve;
    });
    let isOver = false;
    // After the end, abort() would stop the next recognition instead of this one.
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
        // While a recording is made, the device would otherwise wait for another sentence.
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
