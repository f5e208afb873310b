/**
 * Decodes base64 with a table, built once at loading, that gives the 6-bit value of each ASCII
 * character.
 */
const ALPHABET = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";
const NONE = 64;
const VALUES = new Uint8Array(128).fill(NONE);
for (let value = 0; value < ALPHABET.length; value++) VALUES[ALPHABET.charCodeAt(value)] = value;

/** Decodes base64. Ignores characters that don't belong to it, such as line breaks. */
export function bytesOfBase64(text: string): Uint8Array {
  // An upper limit, since skipped characters and padding give no bytes. The end is cut off below.
  const bytes = new Uint8Array(Math.floor((text.length * 3) / 4));
  let length = 0;
  let bits = 0;
  let bitCount = 0;
  for (let index = 0; index < text.length; index++) {
    const value = VALUES[text.charCodeAt(index)] ?? NONE;
    if (value === NONE) continue;
    // Bits wait here until there are 8. For "SG", 18 and 6 give 1158 with 12 bits; shifting out
    // the 4 spare bits gives 72, which is "H".
    bits = ((bits << 6) | value) & 0xffff;
    bitCount += 6;
    if (bitCount < 8) continue;
    bitCount -= 8;
    bytes[length++] = bits >> bitCount;
  }
  return bytes.slice(0, length);
}
