export interface PinningFailure {
  message?: string;
  serverHostname: string;
}

export interface CertificatePinning {
  /**
   * From now on, servers of this domain and its subdomains must have one of these keys. Replaces
   * earlier settings. The hashes are the SHA-256 of the public keys in Base64.
   */
  initialize(domain: string, publicKeyHashes: readonly string[]): Promise<void>;
  /**
   * Calls `onFailure` for each refused connection. Returns a function that removes the listener.
   */
  watchFailures(onFailure: (failure: PinningFailure) => void): () => void;
}
