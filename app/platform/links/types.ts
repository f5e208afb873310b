/** Links that the system passes to the app, either to open it or while it is running. */
export interface IncomingLinks {
  /** Returns the latest link, but only once. */
  take(): string | undefined;
  /**
   * Calls `onLink` when there is a new link to take. Returns a function that removes the listener.
   */
  watch(onLink: () => void): () => void;
}
