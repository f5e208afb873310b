export interface Utterance {
  /** BCP 47. */
  language: string;
  /** 1 is the normal speed. */
  rate: number;
}

export interface TextToSpeech {
  /** Ends when the device is silent again, also when it couldn't speak or was stopped. */
  speak(text: string, utterance: Utterance): Promise<void>;
  stop(): void;
}
