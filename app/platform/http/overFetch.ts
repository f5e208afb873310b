/*
 * Sends a request with `fetch` and passes the answer on in pieces. `stream` gives its caller the
 * status, the headers and a generator that reads the body on demand, while `send` uses it to
 * collect the pieces into one array. Progress is reported as the pieces are read.
 */
import type { HttpAnswer, HttpCall } from "./types";

type OnProgress = NonNullable<HttpCall["onProgress"]>;

function cancelled(): Error {
  const error = new Error("The call was cancelled.");
  error.name = "AbortError";
  return error;
}

/** A packed answer is longer than it says: its length counts only what travels. */
function lengthOf(response: Response): number | undefined {
  const length = response.headers.get("content-length");
  // A missing header has to be caught here, because `Number(null)` would be 0 and not "unknown".
  return length === null || response.headers.has("content-encoding") ? undefined : Number(length);
}

async function* piecesOf(response: Response, onProgress?: OnProgress): AsyncGenerator<Uint8Array> {
  // An answer without a body has no pieces, so `send` resolves with empty bytes.
  if (!response.body) return;
  const reader = response.body.getReader();
  const total = lengthOf(response);
  let received = 0;
  for (;;) {
    const { done, value } = await reader.read();
    if (done) return;
    received += value.length;
    // A total that has been exceeded is withheld: with a stated length of 3, a piece of 5 bytes
    // reports 5 and undefined, while a stated length of 9 reports 5 and 9.
    onProgress?.(received, total !== undefined && received <= total ? total : undefined);
    yield value;
  }
}

export interface StreamedAnswer {
  status: number;
  headers: Record<string, string>;
  pieces: AsyncGenerator<Uint8Array>;
}

/** Hands the answer to `take` while it arrives; a failure or a cancel ends `take` as well. */
export async function stream<Result>(
  url: string,
  { method, headers, body, signal, onProgress }: HttpCall,
  take: (answer: StreamedAnswer) => Promise<Result>,
): Promise<Result> {
  try {
    const response = await fetch(url, { method, headers, body: body as BodyInit, signal });
    // Without `await`, a rejection of `take` would bypass the `catch` below.
    return await take({
      status: response.status,
      headers: Object.fromEntries(response.headers),
      pieces: piecesOf(response, onProgress),
    });
  } catch (error) {
    // Once the signal is aborted, whatever was thrown becomes an "AbortError", even an error from
    // `take`.
    throw signal?.aborted ? cancelled() : error;
  }
}

function joined(pieces: Uint8Array[]): Uint8Array {
  // A single piece is returned itself, without a copy. Otherwise, pieces of 3 and 2 bytes go to
  // offsets 0 and 3 of a new array of 5.
  if (pieces.length === 1 && pieces[0]) return pieces[0];
  const bytes = new Uint8Array(pieces.reduce((length, piece) => length + piece.length, 0));
  let end = 0;
  for (const piece of pieces) {
    bytes.set(piece, end);
    end += piece.length;
  }
  return bytes;
}

export const send = (url: string, call: HttpCall): Promise<HttpAnswer> =>
  stream(url, call, async ({ status, headers, pieces }) => {
    const received: Uint8Array[] = [];
    for await (const piece of pieces) received.push(piece);
    return { status, headers, bytes: joined(received) };
  });
