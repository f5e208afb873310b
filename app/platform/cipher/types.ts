export interface Cipher {
  /**
   * Decrypts data that was encrypted with AES-128-GCM: a nonce of 12 bytes, the encrypted data, and
   * a tag of 16 bytes. The key has 16 ASCII characters. Throws if the key is wrong or the data was
   * changed.
   */
  open(sealed: Uint8Array, key: string): Promise<Uint8Array>;
}
