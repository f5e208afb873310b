import { type StreamedResponse, stream } from "../http/fetchTransport";
import type { HttpCall } from "../http/types";
import { timers } from "../timers";

type Call = Required<Pick<HttpCall, "signal" | "onProgress">>;

const HTTP_OK = 200;
const HTTP_PART = 206;
const MOST_TRIES_IN_VAIN = 3;
const PAUSE = 2000;

/**
 * Identifies this version of the file (ETag or date); undefined if the server can't resume a
 * download.
 */
function versionOf({ status, headers }: StreamedResponse): string | undefined {
  // Compressed responses can't be resumed, because their byte positions differ from those of the
  // file. On phones, compressed responses have no `content-length`.
  const isPlain = headers["content-length"] && !headers["content-encoding"];
  if (status !== HTTP_OK || headers["accept-ranges"] !== "bytes" || !isPlain) return;
  return headers.etag ?? headers["last-modified"];
}

/** Reads a response to its end. If the connection breaks, requests the rest. */
export async function readToEnd(
  url: string,
  response: StreamedResponse,
  { signal, onProgress }: Call,
  write: (piece: Uint8Array) => unknown,
): Promise<void> {
  const version = versionOf(response);
  const total = Number(response.headers["content-length"]);
  let received = 0;
  let canGoOn = version !== undefined;

  const take = async (piece: Uint8Array) => {
    const couldGoOn = canGoOn;
    canGoOn = false;
    await write(piece);
    canGoOn = couldGoOn;
    received += piece.length;
  };
  const readRest = () => {
    const start = received;
    const headers = {
      "Accept-Encoding": "identity",
      "If-Range": version ?? "",
      Range: `bytes=${start}-`,
    };
    const report = (more: number) => onProgress(start + more, total);
    return stream(url, { method: "GET", headers, signal, onProgress: report }, async (rest) => {
      canGoOn = rest.status === HTTP_PART;
      if (!canGoOn) throw new Error(`The server goes on with status ${rest.status}.`);
      await rest.read(take);
    });
  };

  let triesInVain = 0;
  for (let read = () => response.read(take); ; read = readRest) {
    const start = received;
    try {
      return await read();
    } catch (error) {
      triesInVain = received > start ? 0 : triesInVain + 1;
      if (!canGoOn || signal.aborted || triesInVain > MOST_TRIES_IN_VAIN) throw error;
      if (triesInVain > 0) await timers.wait(PAUSE);
    }
  }
}
