/** The verdict on a spoken answer. */
export enum SpeechRecognitionAnswer {
  ALMOST_CORRECT = "SpeechRecognitionAnswerALMOST_CORRECT",
  CORRECT = "SpeechRecognitionAnswerCORRECT",
  INCORRECT = "SpeechRecognitionAnswerINCORRECT",
  UNKNOWN = "SpeechRecognitionAnswerUNKNOWN",
  UNRECOGNIZED = "SpeechRecognitionAnswerUNRECOGNIZED",
}

/** How a spoken word is normalized before it is compared with the expected one. */
export const StrongAnswerFormatOptions = {
  isRemovePunctuation: true,
  isRemoveWhitespaces: true,
  isRemoveAccents: true,
} as const;
