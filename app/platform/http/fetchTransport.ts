import type { HttpCall, HttpResponse } from "./types";

function cancelled(): Error {
  const error = new Error("The call was cancelled.");
  error.name = "AbortError";
  return error;
}

/**
 * Returns the length of the body. For compressed responses, it is unknown, because `content-length`
 * is the compressed length.
 */
function lengthOf(response: Response): number | undefined {
  const length = response.headers.get("content-length");
  return length === null || response.headers.has("content-encoding") ? undefined : Number(length);
}

type TakePiece = (piece: Uint8Array) => unknown;

/**
 * Waits for `work`, but rejects as soon as `signal` is aborted. Needed because on phones, reading a
 * response never ends if the connection breaks just as the response begins.
 */
const endingWith = <Result>(signal: AbortSignal | undefined, work: Promise<Result>) =>
  new Promise<Result>((resolve, reject) => {
    const end = () => reject(cancelled());
    if (signal?.aborted) end();
    signal?.addEventListener("abort", end);
    work.then(resolve, reject).finally(() => signal?.removeEventListener("abort", end));
  });

async function readPieces(response: Response, take: TakePiece, call: HttpCall) {
  if (!response.body) return;
  const reader = response.body.getReader();
  const total = lengthOf(response);
  let received = 0;
  for (;;) {
    const { done, value } = await endingWith(call.signal, reader.read());
    if (done) break;
    received += value.length;
    call.onProgress?.(received, total !== undefined && received <= total ? total : undefined);
    await take(value);
  }
  // If the connection breaks before reading begins, phones treat a part of the response as the
  // whole. Responses from other origins aren't checked, because browsers may hide that they are
  // compressed.
  if (total !== undefined && received < total && response.type !== "cors")
    throw new Error("The response broke off.");
}

export interface StreamedResponse {
  status: number;
  headers: Record<string, string>;
  /**
   * Passes the body to `take` piece by piece. Waits until `take` has finished before passing the
   * next piece.
   */
  read(take: TakePiece): Promise<void>;
}

/**
 * Sends a request, and calls `use` as soon as the response begins. Throws if there is no response.
 * If the connection breaks later, `read` throws.
 */
export async function stream<Result>(
  url: string,
  call: HttpCall,
  use: (response: StreamedResponse) => Promise<Result>,
): Promise<Result> {
  const { method, headers, body, signal } = call;
  try {
    const response = await fetch(url, { method, headers, body: body as BodyInit, signal });
    return await use({
      status: response.status,
      headers: Object.fromEntries(response.headers),
      read: (take) => readPieces(response, take, call),
    });
  } catch (error) {
    throw signal?.aborted ? cancelled() : error;
  }
}

function joined(pieces: Uint8Array[]): Uint8Array {
  if (pieces.length === 1 && pieces[0]) return pieces[0];
  const bytes = new Uint8Array(pieces.reduce((length, piece) => length + piece.length, 0));
  let end = 0;
  for (const piece of pieces) {
    bytes.set(piece, end);
    end += piece.length;
  }
  return bytes;
}

export const send = (url: string, call: HttpCall): Promise<HttpResponse> =>
  stream(url, call, async ({ status, headers, read }) => {
    const received: Uint8Array[] = [];
    await read((piece) => received.push(piece));
    return { status, headers, bytes: joined(received) };
  });
