import type { SqlResult, SqlRow, SqlValue } from "../types";

/** The name of a lock. Only the window that holds it has access to the databases. */
export const DATABASES_LOCK = "databases";

/** A call of the page. `connection` is the ID of the call that has opened the connection. */
export type Call = { id: number } & (
  | { name: "open"; path: string }
  | { name: "run" | "all"; connection: number; sql: string; values?: readonly SqlValue[] }
  | { name: "runMany"; connection: number; sql: string; rows: readonly (readonly SqlValue[])[] }
  | { name: "close"; connection: number }
);

/** The compiled code of SQLite, which the worker sends to the page once. */
export interface EngineCode {
  engine: WebAssembly.Module;
}

export type WorkerResponse = { id: number } & (
  | { result: SqlResult | SqlRow[] | undefined }
  | { error: string }
);
