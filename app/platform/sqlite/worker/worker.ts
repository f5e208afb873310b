import wasm from "@sqlite.org/sqlite-wasm/sqlite3.wasm";
import { directoryAt } from "../../files/opfsFiles";
import { connect, type DirectConnection } from "../engine/connection";
import { type Engine, startEngine } from "../engine/Engine";
import { type Call, DATABASES_LOCK, type EngineCode, type WorkerResponse } from "./messages";
import { holdDatabase, opfsStorage, releaseDatabase } from "./opfsStorage";

/**
 * Only one page can have the databases open. A second tab waits here until the first one is closed.
 */
const alone = new Promise<void>((resolve, reject) => {
  const untilClosed = () => {
    resolve();
    return new Promise(() => {});
  };
  navigator.locks.request(DATABASES_LOCK, untilClosed).catch(reject);
});

/**
 * In private windows, browsers delete all files ten minutes after the last one was looked up, even
 * if they are open. So look up a directory regularly.
 */
const LOOKING_INTERVAL = 4 * 60_000;
setInterval(() => void directoryAt("files"), LOOKING_INTERVAL);

/** Resolves at the first call: before that, the page may not be listening yet. */
const firstCall = new Promise((resolve) => {
  addEventListener("message", resolve, { once: true });
});

async function loadEngine(): Promise<Engine> {
  const code = await fetch(typeof wasm === "string" ? wasm : wasm.uri);
  const engine = new WebAssembly.Module(await code.arrayBuffer());
  void firstCall.then(() => postMessage({ engine } satisfies EngineCode));
  const started = await startEngine(engine, opfsStorage);
  warmUp(started);
  return started;
}

/** The engine loads while the first files are being opened. */
const engine = loadEngine();
// Reports the error to the page, which starts another worker for its next call.
engine.catch(reportError);

const connections = new Map<number, { path: string; direct: DirectConnection }>();

/**
 * Runs a query in advance, because browsers compile each function at its first call. Otherwise,
 * this would delay the first real query.
 */
function warmUp(started: Engine): void {
  const memory = connect(started, ":memory:");
  memory.all("SELECT name FROM sqlite_master WHERE type = ? ORDER BY name LIMIT 1", ["table"]);
  memory.close();
}

async function open(id: number, path: string): Promise<void> {
  try {
    await alone;
    await holdDatabase(path);
    connections.set(id, { path, direct: connect(await engine, path) });
  } catch (error) {
    await releaseDatabase(path);
    throw error;
  }
}

async function close(id: number): Promise<void> {
  const connection = connections.get(id);
  if (!connection) return;
  connections.delete(id);
  connection.direct.close();
  await releaseDatabase(connection.path);
}

function directOf(id: number): DirectConnection {
  const connection = connections.get(id);
  if (!connection) throw new Error("The connection is closed.");
  return connection.direct;
}

function resultOf(call: Call) {
  switch (call.name) {
    case "open":
      return open(call.id, call.path);
    case "close":
      return close(call.connection);
    case "runMany":
      return directOf(call.connection).runMany(call.sql, call.rows);
    default:
      return directOf(call.connection)[call.name](call.sql, call.values);
  }
}

async function answerTo(call: Call): Promise<WorkerResponse> {
  try {
    return { id: call.id, result: (await resultOf(call)) ?? undefined };
  } catch (error) {
    return { id: call.id, error: (error as Error).message };
  }
}

let last = Promise.resolve();

addEventListener("message", ({ data }: MessageEvent<Call>) => {
  last = last.then(async () => postMessage(await answerTo(data)));
});
