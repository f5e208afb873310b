/** What a recognizer has heard so far. */
export interface RecognitionBatch {
  /** The possible texts, the most likely one first. Empty if nothing was heard. */
  batch: readonly string[];
  /** True if the learner has finished speaking. */
  isFinished: boolean;
}
