export interface Cipher {
  /**
   * Opens data sealed with AES-128-GCM: a nonce of 12 bytes, the enciphered data, a tag of 16 bytes.
   * The key's 16 characters are its 16 bytes. Throws when the key doesn't fit or a byte was changed.
   */
  open(sealed: Uint8Array, key: string): Promise<Uint8Array>;
}
