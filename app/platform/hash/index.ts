import { hmac } from "@noble/hashes/hmac.js";
import { md5 } from "@noble/hashes/legacy.js";
import { sha256 } from "@noble/hashes/sha2.js";
import { bytesToHex, utf8ToBytes } from "@noble/hashes/utils.js";

/** Returns lower-case hexadecimal. Texts are encoded as UTF-8. */
export const md5Hex = (value: Uint8Array | string): string =>
  bytesToHex(md5(typeof value === "string" ? utf8ToBytes(value) : value));

export const hmacSha256Hex = (key: string, text: string): string =>
  bytesToHex(hmac(sha256, utf8ToBytes(key), utf8ToBytes(text)));
