import { readFile } from "node:fs/promises";
import { createRequire } from "node:module";
import { connect } from "./engine/connection";
import { type Engine, startEngine } from "./engine/Engine";
import { nodeStorage } from "./nodeStorage";
import type { Sqlite } from "./types";

async function start(): Promise<Engine> {
  const { resolve } = createRequire(import.meta.url);
  const compiled = await readFile(resolve("@sqlite.org/sqlite-wasm/sqlite3.wasm"));
  return startEngine(await WebAssembly.compile(new Uint8Array(compiled)), nodeStorage);
}

let started: Promise<Engine> | undefined;

export const sqlite: Sqlite = {
  isHeldElsewhere: async () => false,
  async open(path) {
    started ??= start();
    const connection = connect(await started, path);
    return {
      run: async (sql, values) => connection.run(sql, values),
      all: async (sql, values) => connection.all(sql, values),
      runMany: async (sql, rows) => connection.runMany(sql, rows),
      close: async () => connection.close(),
    };
  },
};
