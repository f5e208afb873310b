import init from "@sqlite.org/sqlite-wasm";
import { connect } from "./engine/connection";
import { type Engine, engineOver } from "./engine/Engine";
import { nodeStorage } from "./nodeStorage";
import type { Sqlite } from "./types";

const FATAL = ["uncaughtException", "unhandledRejection"];

/** The package ends the process at any failure that nobody handles: not its business. */
async function start(): Promise<Engine> {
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

export const sqlite = {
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
} satisfies Sqlite;
