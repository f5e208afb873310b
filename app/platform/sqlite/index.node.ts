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
import init from "@sqlite.org/sqlite-wasm";
import { connect } from "./engine/connection";
import { installFileSystem } from "./engine/fileSystem";
import type { Storage } from "./engine/storage";
import type { Sqlite } from "./types";

const storage: Storage = {
  open(path, mayCreate) {
    const file = openSync(path, mayCreate && !existsSync(path) ? "w+" : "r+");
    return {
      read: (into, at) => readSync(file, into, 0, into.length, at),
      write: (from, at) => void writeSync(file, from, 0, from.length, at),
      truncate: (size) => ftruncateSync(file, size),
      size: () => fstatSync(file).size,
      // What was written outlives the process without it; only a power cut could lose it.
      flush() {},
      close: () => closeSync(file),
    };
  },
  exists: existsSync,
  delete: (path) => rmSync(path),
};

let started: ReturnType<typeof start> | undefined;

async function start() {
  const engine = await init({ print() {}, printErr: console.error });
  installFileSystem(engine, storage);
  return engine;
}

export const sqlite = {
  async open(path) {
    started ??= start();
    const direct = connect(await started, path);
    return {
      run: async (sql, values) => direct.run(sql, values),
      all: async (sql, values) => direct.all(sql, values),
      runMany: async (sql, rows) => direct.runMany(sql, rows),
      close: async () => direct.close(),
    };
  },
} satisfies Sqlite;
