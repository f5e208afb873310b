import type { SqlResult, SqlRow, SqlValue } from "../types";

/** The window that holds this lock has access to all databases. */
export const DATABASES_LOCK = "databases";

/** A call of the page. `connection` is the ID of the call that has opened the connection. */
export type Call = { id: number } & (
  | { name: "open"; path: string }
  | { name: "run" | "all"; connection: number; sql: string; values?: readonly SqlValue[] }
  | { name: "runMany"; connection: number; sql: string; rows: readonly (readonly SqlValue[])[] }
  | { name: "close"; connection: number }
);

/** The worker's first message, with the compiled code of SQLite. */
export interface EngineCode {
  engine: WebAssembly.Module;
}

export type Answer = { id: number } & (
  | { result: SqlResult | SqlRow[] | undefined }
  | { error: string }
);
