export interface Network {
  isConnected(): Promise<boolean>;
  /** The IP address of this device, or an empty text if the device doesn't know it. */
  ipAddress(): Promise<string>;
  /** Calls `onChange` after each change. Returns a function that removes the listener. */
  watch(onChange: (isConnected: boolean) => void): () => void;
}
