import { clock } from "../clock";
import { timers } from "../timers";
import type { DecodeUtf8 } from "./types";

/** In bytes. Each byte is passed as an argument, and the engine limits the number of arguments. */
const PIECE = 8192;
const LONGEST_CHARACTER = 4;
const BYTE_ORDER_MARK = 0xef;
const MILLISECONDS_WITHOUT_PAUSE = 8;

const isInsideCharacter = (byte = 0) => (byte & 0xc0) === 0x80;

/**
 * Decodes the bytes with native functions of the JavaScript engine. The phone's `TextDecoder` is
 * written in JavaScript and takes five times as long.
 */
async function decodeInPieces(bytes: Uint8Array): Promise<string> {
  let text = "";
  let pauseAt = clock.now() + MILLISECONDS_WITHOUT_PAUSE;
  for (let start = 0; start < bytes.length; ) {
    const most = start + PIECE;
    let end = most;
    while (end > most - LONGEST_CHARACTER && isInsideCharacter(bytes[end])) end -= 1;
    const piece = bytes.subarray(start, end) as unknown as number[];
    text += decodeURIComponent(escape(String.fromCharCode.apply(null, piece)));
    start = end;
    if (clock.now() < pauseAt) continue;
    await timers.pause();
    pauseAt = clock.now() + MILLISECONDS_WITHOUT_PAUSE;
  }
  return text;
}

export const decodeUtf8 = (async (bytes) => {
  try {
    if (bytes[0] !== BYTE_ORDER_MARK) return await decodeInPieces(bytes);
  } catch {
    // Only `TextDecoder` can decode invalid text.
  }
  return new TextDecoder().decode(bytes);
}) satisfies DecodeUtf8;
