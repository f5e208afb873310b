/** The states of a speaking question. */
export enum RecognitionButtonStateType {
  Default = 0,
  Success = 1,
  Warning = 2,
  Incorrect = 3,
  Recording = 4,
  Recognizing = 5,
  RepeatNeeded = 6,
  CantSpeakNow = 7,
  Error = 8,
}
