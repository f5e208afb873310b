/*
 * Decodes everything in a single call, without pauses for long texts.
 */
import type { DecodeUtf8 } from "./types";

export const decodeUtf8 = (async (bytes) => new TextDecoder().decode(bytes)) satisfies DecodeUtf8;
