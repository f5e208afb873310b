/*
 * Decrypts with the browser's Web Crypto.
 */
import type { Cipher } from "./types";

const NONCE_LENGTH = 12;

export const cipher = {
  async open(sealed, key) {
    const bytes = new TextEncoder().encode(key);
    const imported = await crypto.subtle.importKey("raw", bytes, "AES-GCM", false, ["decrypt"]);
    // Web Crypto expects the tag at the end of the encrypted data, so only the nonce is split off:
    // 40 bytes become 12 and 28.
    const nonce = sealed.slice(0, NONCE_LENGTH);
    const opened = await crypto.subtle.decrypt(
      { name: "AES-GCM", iv: nonce },
      imported,
      sealed.slice(NONCE_LENGTH),
    );
    return new Uint8Array(opened);
  },
} satisfies Cipher;
