import { createCipheriv, createHash } from "node:crypto";
import { ARCHIVE_SALT } from "../settings";

const md5 = (text: string) => createHash("md5").update(text).digest("hex");

/** The key for archives with this name, as 16 hexadecimal characters. */
const archiveKey = (name: string) => md5(md5(name + ARCHIVE_SALT)).slice(8, 24);

/**
 * Encrypts an archive with AES-128-GCM. The key's 16 characters are used as 16 bytes. The result is
 * the nonce (12 bytes), the encrypted archive, and the tag (16 bytes).
 */
export function seal(
  archive: Uint8Array,
  name: string,
  randomBytes: (count: number) => Uint8Array,
): Uint8Array {
  const nonce = randomBytes(12);
  const cipher = createCipheriv("aes-128-gcm", Buffer.from(archiveKey(name)), nonce);
  return Buffer.concat([nonce, cipher.update(archive), cipher.final(), cipher.getAuthTag()]);
}
