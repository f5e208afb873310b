/** The learner's progress with an item. */
export enum EntityProgressStatus {
  LEARNING = "LEARNING",
  /** Already learned, but due for review. */
  NEED_REVIEW = "NEED_REVIEW",
  LEARNED = "LEARNED",
}
