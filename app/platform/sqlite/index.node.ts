import { createRequire } from "node:module";
import { dirname, join } from "node:path";
import { pathToFileURL } from "node:url";
import { connect } from "./engine/connection";
import { type Engine, engineOver } from "./engine/Engine";
import { nodeStorage } from "./nodeStorage";
import type { Sqlite } from "./types";

type Package = typeof import("@sqlite.org/sqlite-wasm");

/** The package has a build for Node, but doesn't offer it by name. */
async function packageForNode(): Promise<Package> {
  const require = createRequire(import.meta.url);
  const home = dirname(require.resolve("@sqlite.org/sqlite-wasm/package.json"));
  return import(pathToFileURL(join(home, "sqlite-wasm/jswasm/sqlite3-node.mjs")).href);
}

const FATAL = ["uncaughtException", "unhandledRejection"];

/** The package ends the process at any failure that nobody handles: not its business. */
async function start(): Promise<Engine> {
  const { default: init } = await packageForNode();
  const before = FATAL.map((event) => process.listeners(event as "exit"));
  const sqlite3 = await init({ print() {}, printErr: console.error });
  for (const [index, event] of FATAL.entries()) {
    for (const listener of process.listeners(event as "exit")) {
      if (!before[index]?.includes(listener)) process.removeListener(event, listener);
    }
  }
  return engineOver(sqlite3, nodeStorage);
}

let started: Promise<Engine> | undefined;

export const sqlite: Sqlite = {
  warmUp() {},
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
