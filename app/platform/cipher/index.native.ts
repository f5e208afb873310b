/*
 * Decrypts with the AES functions of `expo-crypto`. The key's characters are used directly as its
 * bytes, so 16 ASCII characters give 128 bits.
 */
import { AESEncryptionKey, AESSealedData, aesDecryptAsync } from "expo-crypto";
import type { Cipher } from "./types";

const SEALED_AS = { ivLength: 12, tagLength: 16 } as const;

export const cipher = {
  async open(sealed, key) {
    const imported = await AESEncryptionKey.import(new TextEncoder().encode(key));
    return aesDecryptAsync(AESSealedData.fromCombined(sealed, SEALED_AS), imported);
  },
} satisfies Cipher;
