/** Links that the system hands to the application: the one that opened it, then those that reach it. */
export interface IncomingLinks {
  /** The latest one, for the first who asks. */
  take(): string | undefined;
  /** Calls back when there is a new one to take; the result ends the watch. */
  watch(onLink: () => void): () => void;
}
