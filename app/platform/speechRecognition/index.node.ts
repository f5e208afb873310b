import type { Recognition, RecognitionEvents, SpeechRecognition } from "./types";

/** Through its events a test says what is heard. */
export interface ScriptedRecognition extends RecognitionEvents {
  language: string;
  isOn: boolean;
}

/** All since the last `holdSpeechRecognition`. */
export let recognitions: ScriptedRecognition[] = [];
let isPermitted = true;
let recordingPath: string | undefined;

export function holdSpeechRecognition(script: { isPermitted?: boolean; recording?: string } = {}) {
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
