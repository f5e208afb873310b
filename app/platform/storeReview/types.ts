export interface StoreReview {
  /** Lets the learner rate the app without leaving it, if the store supports this. */
  ask(): Promise<void>;
}
