export interface Utterance {
  /** A BCP 47 tag, such as "pt-BR". */
  language: string;
  /** 1 is the normal speed. */
  rate: number;
}

export interface TextToSpeech {
  /** Resolves when the text has been spoken, even if this failed or was stopped. */
  speak(text: string, utterance: Utterance): Promise<void>;
  stop(): void;
}
