import type { SqlResult, SqlRow, SqlValue } from "../types";

/** Whoever holds it has the files of all databases. */
export const DATABASES_LOCK = "databases";

/** A connection is named by the number of the call that opened it. */
export type Call = { id: number } & (
  | { name: "open"; path: string }
  | { name: "run" | "all"; connection: number; sql: string; values?: readonly SqlValue[] }
  | { name: "runMany"; connection: number; sql: string; rows: readonly (readonly SqlValue[])[] }
  | { name: "close"; connection: number }
);

/** The worker's first message. */
export interface EngineCode {
  engine: WebAssembly.Module;
}

export type Answer = { id: number } & (
  | { result: SqlResult | SqlRow[] | undefined }
  | { error: string }
);
