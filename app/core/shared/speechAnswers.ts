/** The verdict on a spoken answer. */
export enum SpeechRecognitionAnswer {
  ALMOST_CORRECT = "SpeechRecognitionAnswerALMOST_CORRECT",
  CORRECT = "SpeechRecognitionAnswerCORRECT",
  INCORRECT = "SpeechRecognitionAnswerINCORRECT",
  UNKNOWN = "SpeechRecognitionAnswerUNKNOWN",
  UNRECOGNIZED = "SpeechRecognitionAnswerUNRECOGNIZED",
}

/** How spoken answers are normalized before they are compared. */
export const StrongAnswerFormatOptions = {
  isRemovePunctuation: true,
  isRemoveWhitespaces: true,
  isRemoveAccents: true,
} as const;
