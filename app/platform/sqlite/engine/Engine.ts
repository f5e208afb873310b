import type init from "@sqlite.org/sqlite-wasm";
import { installFileSystem } from "./fileSystem";
import type { Storage } from "./storage";
import { TextBuffer } from "./TextBuffer";

export type Sqlite3 = Awaited<ReturnType<typeof init>>;

/** The functions as they are compiled: the package's own checks around them cost more than the work. */
export interface Compiled {
  sqlite3_bind_double(statement: number, index: number, value: number): number;
  sqlite3_bind_int(statement: number, index: number, value: number): number;
  sqlite3_bind_int64(statement: number, index: number, value: bigint): number;
  sqlite3_bind_null(statement: number, index: number): number;
  sqlite3_bind_text(
    statement: number,
    index: number,
    address: number,
    length: number,
    lifetime: number,
  ): number;
  sqlite3_changes(database: number): number;
  sqlite3_clear_bindings(statement: number): number;
  sqlite3_column_bytes(statement: number, column: number): number;
  sqlite3_column_count(statement: number): number;
  sqlite3_column_double(statement: number, column: number): number;
  sqlite3_column_name(statement: number, column: number): number;
  sqlite3_column_text(statement: number, column: number): number;
  sqlite3_column_type(statement: number, column: number): number;
  sqlite3_last_insert_rowid(database: number): bigint;
  sqlite3_reset(statement: number): number;
  sqlite3_step(statement: number): number;
}

export interface Engine {
  sqlite3: Sqlite3;
  compiled: Compiled;
  texts: TextBuffer;
  /** What the storage threw last: the engine itself knows failures only as numbers. */
  takeStorageFailure(): unknown;
}

export function engineOver(sqlite3: Sqlite3, storage: Storage): Engine {
  return {
    sqlite3,
    compiled: sqlite3.wasm.exports,
    texts: new TextBuffer(sqlite3.wasm),
    takeStorageFailure: installFileSystem(sqlite3, storage),
  };
}
