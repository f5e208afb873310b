export interface Utterance {
  /** A BCP 47 tag, such as "pt-BR". */
  language: string;
  /** 1 is the normal speed. */
  rate: number;
}

export interface TextToSpeech {
  /** Resolves when the text has been spoken, and also if this fails or is stopped. */
  speak(text: string, utterance: Utterance): Promise<void>;
  stop(): void;
}
