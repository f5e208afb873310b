/** An address in SQLite's memory. */
export type Pointer = number;

/**
 * The functions of SQLite, compiled to WebAssembly, that are used here. Don't update the package:
 * this is its last version with FTS4, which the search needs and phones have, too.
 */
export interface WasmExports {
  __indirect_function_table: WebAssembly.Table;
  /** Must be called before all others. */
  __wasm_call_ctors(): void;
  sqlite3_malloc(bytes: number): Pointer;
  sqlite3_free(address: Pointer): void;
  sqlite3_vfs_register(fileSystem: Pointer, isDefault: number): number;
  sqlite3_open_v2(path: Pointer, result: Pointer, flags: number, fileSystem: Pointer): number;
  sqlite3_close_v2(database: Pointer): number;
  sqlite3_errmsg(database: Pointer): Pointer;
  sqlite3_changes(database: Pointer): number;
  sqlite3_last_insert_rowid(database: Pointer): bigint;
  sqlite3_prepare_v2(
    database: Pointer,
    sql: Pointer,
    length: number,
    result: Pointer,
    rest: Pointer,
  ): number;
  sqlite3_finalize(statement: Pointer): number;
  sqlite3_bind_double(statement: Pointer, index: number, value: number): number;
  sqlite3_bind_int(statement: Pointer, index: number, value: number): number;
  sqlite3_bind_int64(statement: Pointer, index: number, value: bigint): number;
  sqlite3_bind_null(statement: Pointer, index: number): number;
  sqlite3_bind_text(
    statement: Pointer,
    index: number,
    text: Pointer,
    length: number,
    lifetime: number,
  ): number;
  sqlite3_clear_bindings(statement: Pointer): number;
  sqlite3_column_bytes(statement: Pointer, column: number): number;
  sqlite3_column_count(statement: Pointer): number;
  sqlite3_column_double(statement: Pointer, column: number): number;
  sqlite3_column_name(statement: Pointer, column: number): Pointer;
  sqlite3_column_text(statement: Pointer, column: number): Pointer;
  sqlite3_column_type(statement: Pointer, column: number): number;
  sqlite3_reset(statement: Pointer): number;
  sqlite3_step(statement: Pointer): number;
}
