export interface HeardText {
  text: string;
  /** From 0 to 1. */
  confidence: number;
}

export interface RecognitionEvents {
  /** The microphone is on. */
  onStart(): void;
  /** The ways to write all that was heard so far; `isFinal` when no more will come. */
  onResult(texts: readonly HeardText[], isFinal: boolean): void;
  /** In the recognizer's words. */
  onError(message: string, code: string | number): void;
  /** Always, and after everything else. */
  onEnd(): void;
}

/** One time of listening. */
export interface Recognition {
  /** Listens no more, but still tells what was heard. */
  stop(): void;
  /** The microphone is off at once. An error may still say so. */
  abort(): void;
  /** The path of the file with what the learner said; nothing where the device can't record. */
  recording: Promise<string | undefined>;
}

export interface SpeechRecognition {
  /** Asks the learner where they haven't decided yet. Also false where nothing can recognize speech. */
  requestPermission(): Promise<boolean>;
  /** One at a time. The language is a BCP 47 tag. */
  start(language: string, events: RecognitionEvents): Recognition;
}
