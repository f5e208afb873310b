/*
 * Compares the decoder for phones with the `TextDecoder` of the test environment, whose result
 * counts as correct even for invalid or cut-off bytes.
 */
import { decodeUtf8 } from "./index.native";

const bytesOf = (text: string) => new TextEncoder().encode(text);

// The long text has 10 bytes per repetition, 50,000 in all, so it needs several pieces, and the
// first limit of 8192 falls inside an "é".
test.each([
  ["an empty text", bytesOf("")],
  ["a long text with characters of all lengths", bytesOf("aé夏🌞".repeat(5000))],
  ["a byte order mark", bytesOf("\ufeffHello")],
  ["invalid bytes", new Uint8Array(20_000).fill(0x80).fill(0x61, 0, 1)],
  ["an incomplete character", bytesOf("夏").subarray(0, 2)],
])("phones decode %s like other platforms", async (_, bytes) => {
  expect(await decodeUtf8(bytes)).toBe(new TextDecoder().decode(bytes));
});
