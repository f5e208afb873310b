/** Where the learner stands with an item. */
export enum EntityProgressStatus {
  LEARNING = "LEARNING",
  /** Learned once, but half forgotten. */
  NEED_REVIEW = "NEED_REVIEW",
  LEARNED = "LEARNED",
}
