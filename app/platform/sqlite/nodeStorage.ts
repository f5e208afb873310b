import {
  closeSync,
  existsSync,
  fstatSync,
  ftruncateSync,
  openSync,
  readSync,
  rmSync,
  writeSync,
} from "node:fs";
import type { Storage } from "./engine/storage";

export const nodeStorage: Storage = {
  open(path, mayCreate) {
    const file = openSync(path, mayCreate && !existsSync(path) ? "w+" : "r+");
    return {
      read: (into, at) => readSync(file, into, 0, into.length, at),
      write: (from, at) => void writeSync(file, from, 0, from.length, at),
      truncate: (size) => ftruncateSync(file, size),
      size: () => fstatSync(file).size,
      // Does nothing: written data is only lost in a power cut, not if the process ends.
      flush() {},
      close: () => closeSync(file),
    };
  },
  exists: existsSync,
  delete: (path) => rmSync(path),
};
