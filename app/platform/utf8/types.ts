/** What is no text becomes question marks in diamonds; a mark of the byte order is left out. */
export type DecodeUtf8 = (bytes: Uint8Array) => Promise<string>;
