import { stream } from "../http/overFetch";
import type { Files } from "./types";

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

/** The path gets its file in one step at the end: half a file never lies there. */
export const downloadTo =
  (target: Target): Files["download"] =>
  async (url, path, options) => {
    downloads += 1;
    const partial = `${path}.part${downloads}`;
    const status = await stream(url, { method: "GET", ...options }, async (answer) => {
      const writer = await target.create(partial);
      try {
        await answer.read((piece) => writer.write(piece)).finally(() => writer.close());
      } catch (error) {
        await target.delete(partial);
        throw error;
      }
      return answer.status;
    });
    await target.move(partial, path);
    return status;
  };
