import { createCipheriv, createHash, randomBytes } from "node:crypto";
import { ARCHIVE_SALT } from "../settings";

const md5 = (text: string) => createHash("md5").update(text).digest("hex");

/** The 16 hexadecimal characters that open archives of this name. */
const archiveKey = (name: string) => md5(md5(name + ARCHIVE_SALT)).slice(8, 24);

/**
 * AES-128-GCM. The key is the archive's key as text, its 16 characters taken as 16 bytes. A sealed
 * archive is a nonce of 12 bytes, the enciphered zip, and the tag of 16 bytes.
 */
export function seal(archive: Uint8Array, name: string): Uint8Array {
  const nonce = randomBytes(12);
  const cipher = createCipheriv("aes-128-gcm", Buffer.from(archiveKey(name)), nonce);
  return Buffer.concat([nonce, cipher.update(archive), cipher.final(), cipher.getAuthTag()]);
}
