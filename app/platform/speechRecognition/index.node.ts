import type { Recognition, RecognitionEvents, SpeechRecognition } from "./types";

/** A recognition as tests see it. Tests call its events to simulate what is heard. */
export interface ScriptedRecognition extends RecognitionEvents {
  language: string;
  isOn: boolean;
}

/** All recognitions since the last call of `fakeSpeechRecognition`. */
export let recognitions: ScriptedRecognition[] = [];
let isPermitted = true;
let recordingPath: string | undefined;

export function fakeSpeechRecognition(script: { isPermitted?: boolean; recording?: string } = {}) {
  recognitions = [];
  isPermitted = script.isPermitted ?? true;
  recordingPath = script.recording;
}

export const speechRecognition = {
  requestPermission: async () => isPermitted,
  start(language, events): Recognition {
    const recognition = { ...events, language, isOn: true };
    recognitions.push(recognition);
    const turnOff = () => {
      recognition.isOn = false;
    };
    return { stop: turnOff, abort: turnOff, recording: Promise.resolve(recordingPath) };
  },
} satisfies SpeechRecognition;
