import { createDecipheriv } from "node:crypto";
import type { Cipher } from "@/platform/cipher/types";

const NONCE_LENGTH = 12;
const TAG_LENGTH = 16;

/** Decrypts synchronously. The real cipher uses a separate thread, so its timing would vary. */
export const immediateCipher = {
  async open(sealed, key) {
    const decipher = createDecipheriv("aes-128-gcm", key, sealed.subarray(0, NONCE_LENGTH));
    decipher.setAuthTag(sealed.subarray(-TAG_LENGTH));
    const opened = decipher.update(sealed.subarray(NONCE_LENGTH, -TAG_LENGTH));
    return Buffer.concat([opened, decipher.final()]);
  },
} satisfies Cipher;
