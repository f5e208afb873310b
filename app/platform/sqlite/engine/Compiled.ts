/** An address in the engine's memory. */
export type Pointer = number;

/**
 * The compiled engine's functions, as far as they are used here. It comes from the last version of its
 * package with FTS4, which phones have, too: the search stands on it.
 */
export interface Compiled {
  __indirect_function_table: WebAssembly.Table;
  /** Before all other calls. */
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
