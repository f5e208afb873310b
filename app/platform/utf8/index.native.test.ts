import { decodeUtf8 } from "./index.native";

const bytesOf = (text: string) => new TextEncoder().encode(text);

test.each([
  ["nothing", bytesOf("")],
  ["characters of all lengths across pieces", bytesOf("aé夏🌞".repeat(5000))],
  ["a mark of the byte order", bytesOf("\ufeffHello")],
  ["bytes that are no text", new Uint8Array(20_000).fill(0x80).fill(0x61, 0, 1)],
  ["a character that broke off", bytesOf("夏").subarray(0, 2)],
])("%s: the phone reads the same as all others", async (_, bytes) => {
  expect(await decodeUtf8(bytes)).toBe(new TextDecoder().decode(bytes));
});
