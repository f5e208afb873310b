/** Knows what a speaking question expects to hear. */
export interface SpokenAnswerChecker {
  /** While the learner is still speaking. */
  check(text: string): boolean;
  /** When the learner has ended: one of the texts is enough. */
  checkFinal(texts: readonly string[]): boolean;
  getCorrectValue(): string;
}
