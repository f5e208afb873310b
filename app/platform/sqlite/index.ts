import type { Sqlite, SqliteConnection, SqlResult, SqlRow } from "./types";
import { type Call, DATABASES_LOCK, type EngineCode, type WorkerResponse } from "./worker/messages";

type WithoutId<Message> = Message extends unknown ? Omit<Message, "id"> : never;

interface Waiting {
  resolve(result: unknown): void;
  reject(error: Error): void;
}

const waiting = new Map<number, Waiting>();
let worker: Worker | undefined;
let lastId = 0;
/** True after the worker's first response: from then on, no other window has the databases open. */
let hasAnswered = false;

/**
 * Keeps the compiled code in memory, so that browsers don't compile it again when the page is
 * reloaded.
 */
const compiledEngines = new Set<WebAssembly.Module>();

declare global {
  /** If the learner is signed in, the page starts this worker before the app's code has loaded. */
  var databaseWorker: Worker | undefined;
}

function startWorker(): Worker {
  const started =
    globalThis.databaseWorker ?? new Worker(new URL("./worker/worker", window.location.href));
  globalThis.databaseWorker = undefined;
  started.onmessage = ({ data: response }: MessageEvent<WorkerResponse | EngineCode>) => {
    if ("engine" in response) {
      compiledEngines.add(response.engine);
      return;
    }
    hasAnswered = true;
    const call = waiting.get(response.id);
    waiting.delete(response.id);
    if ("error" in response) call?.reject(new Error(response.error));
    else call?.resolve(response.result);
  };
  // Errors of calls are sent as responses, so this event means that the worker couldn't start. The
  // next call tries again, because the page may only have been offline for a moment.
  started.onerror = ({ message }) => {
    if (worker !== started) return;
    started.terminate();
    worker = undefined;
    for (const call of waiting.values()) call.reject(new Error(message));
    waiting.clear();
  };
  return started;
}

const getWorker = (): Worker => {
  worker ??= startWorker();
  return worker;
};

/** Sends a call to the worker, which handles all calls in order. */
function ask<Result>(call: WithoutId<Call>, id = ++lastId): Promise<Result> {
  getWorker().postMessage({ id, ...call });
  return new Promise((resolve, reject) => {
    waiting.set(id, { resolve: resolve as Waiting["resolve"], reject });
  });
}

export const sqlite: Sqlite = {
  async isHeldElsewhere() {
    const { pending = [] } = await navigator.locks.query();
    return !hasAnswered && pending.some(({ name }) => name === DATABASES_LOCK);
  },
  async open(path): Promise<SqliteConnection> {
    const connection = ++lastId;
    await ask({ name: "open", path }, connection);
    return {
      run: (sql, values) => ask<SqlResult>({ name: "run", connection, sql, values }),
      all: (sql, values) => ask<SqlRow[]>({ name: "all", connection, sql, values }),
      runMany: (sql, rows) => ask<SqlResult>({ name: "runMany", connection, sql, rows }),
      close: () => ask<void>({ name: "close", connection }),
    };
  },
};
