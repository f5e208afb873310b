/** What a recognizer has heard so far. */
export interface RecognitionBatch {
  /** How it may be written, the most likely first. Empty when nothing was heard. */
  batch: readonly string[];
  /** Nothing more is expected. */
  isFinished: boolean;
}
