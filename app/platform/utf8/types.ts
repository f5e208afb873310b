/** Replaces invalid bytes with "�", and leaves out a byte order mark. */
export type DecodeUtf8 = (bytes: Uint8Array) => Promise<string>;
