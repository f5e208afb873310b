/** The look of a progress bar's fill. */
export enum ProgressStatus {
  DEFAULT,
  LEARNING,
  NEED_REVIEW,
  LEARNED,
  WHITE,
}
