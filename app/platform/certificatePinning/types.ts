export interface PinningFailure {
  message?: string;
  serverHostname: string;
}

export interface CertificatePinning {
  /**
   * From now on hosts of the domain and below it must show one of the keys; this replaces what was
   * pinned before. The hashes are the SHA-256 of the public keys, in base 64.
   */
  initialize(domain: string, publicKeyHashes: readonly string[]): Promise<void>;
  /** Calls back for each connection that was refused; the result ends the watch. */
  watchFailures(onFailure: (failure: PinningFailure) => void): () => void;
}
