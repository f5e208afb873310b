export interface StoreReview {
  /** Lets the learner rate the application without leaving it, where the store offers that. */
  ask(): Promise<void>;
}
