/** Checks spoken answers to one question. */
export interface SpokenAnswerChecker {
  /** Checks what was recognized while the learner is still speaking. */
  check(text: string): boolean;
  /**
   * Checks the final result of the recognizer. It is enough if one of the possible texts is right.
   */
  checkFinal(texts: readonly string[]): boolean;
  getCorrectValue(): string;
}
