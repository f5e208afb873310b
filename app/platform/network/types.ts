export interface Network {
  isConnected(): Promise<boolean>;
  /** Calls back at each change; the result ends the watch. */
  watch(onChange: (isConnected: boolean) => void): () => void;
}
