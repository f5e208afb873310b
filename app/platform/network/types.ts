export interface Network {
  isConnected(): Promise<boolean>;
  /** Of this device; empty where it can't be told without asking a server. */
  ipAddress(): Promise<string>;
  /** Calls back at each change; the result ends the watch. */
  watch(onChange: (isConnected: boolean) => void): () => void;
}
