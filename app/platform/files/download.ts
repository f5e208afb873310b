import { stream } from "../http/fetchTransport";
import { IdleTimeout, ServerTimeoutError } from "../http/IdleTimeout";
import { readToEnd } from "./readToEnd";
import type { DownloadOptions, Files } from "./types";

export interface PieceWriter {
  write(piece: Uint8Array): unknown;
  close(): unknown;
}

interface Target {
  create(path: string): PieceWriter | Promise<PieceWriter>;
  move: Files["move"];
  delete: Files["delete"];
}

let downloads = 0;

/** Runs a download. It is aborted if the caller cancels it, or if no more data arrives. */
async function watched<Result>(
  { signal, onProgress, longestSilence }: DownloadOptions,
  download: (options: Required<Omit<DownloadOptions, "longestSilence">>) => Promise<Result>,
): Promise<Result> {
  const ending = new AbortController();
  const end = () => ending.abort();
  const idleTimeout = new IdleTimeout(end, longestSilence);
  if (signal?.aborted) end();
  signal?.addEventListener("abort", end);
  try {
    return await download({
      signal: ending.signal,
      onProgress(received, total) {
        idleTimeout.restart();
        onProgress?.(received, total);
      },
    });
  } catch (error) {
    // If writing has failed, the request is still running and has to be aborted.
    end();
    throw idleTimeout.hasEnded ? new ServerTimeoutError() : error;
  } finally {
    idleTimeout.stop();
    signal?.removeEventListener("abort", end);
  }
}

/**
 * Downloads to a temporary file and moves it to `path` at the end, so that the file there is never
 * incomplete.
 */
export const downloadTo =
  (target: Target): Files["download"] =>
  async (url, path, options = {}) => {
    downloads += 1;
    const partial = `${path}.part${downloads}`;
    const status = await watched(options, (call) =>
      stream(url, { method: "GET", ...call }, async (response) => {
        const writer = await target.create(partial);
        try {
          const write = (piece: Uint8Array) => writer.write(piece);
          await readToEnd(url, response, call, write).finally(() => writer.close());
        } catch (error) {
          await target.delete(partial);
          throw error;
        }
        return response.status;
      }),
    );
    await target.move(partial, path);
    return status;
  };
