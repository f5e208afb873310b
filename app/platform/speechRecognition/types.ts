export interface HeardText {
  text: string;
  /** From 0 to 1. */
  confidence: number;
}

export interface RecognitionEvents {
  /** The microphone is on. */
  onStart(): void;
  /**
   * `texts` are the possible transcripts of everything that was heard so far. `isFinal` is true for
   * the last result.
   */
  onResult(texts: readonly HeardText[], isFinal: boolean): void;
  /** The message and the code come from the recognizer. */
  onError(message: string, code: string | number): void;
  /** Called after all other events, even if there was an error. */
  onEnd(): void;
}

/** A recognition that has been started. */
export interface Recognition {
  /** Stops listening. The result of what was heard still follows. */
  stop(): void;
  /** Turns the microphone off immediately. `onError` may be called because of this. */
  abort(): void;
  /** The path of the recording, or undefined if the device can't record. */
  recording: Promise<string | undefined>;
}

export interface SpeechRecognition {
  /**
   * Asks the learner for permission to use the microphone, if necessary. Also resolves to false if
   * nothing on the device can recognize speech.
   */
  requestPermission(): Promise<boolean>;
  /** Only one recognition may run at a time. The language is a BCP 47 tag. */
  start(language: string, events: RecognitionEvents): Recognition;
}
