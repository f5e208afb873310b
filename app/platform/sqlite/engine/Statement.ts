/*
 * Runs SQL through the compiled SQLite, which works with addresses in its own memory. The
 * constructor compiles the text, then `run` and `all` bind values and step through the result.
 * Failures while compiling, binding or stepping become errors with SQLite's message. `all` doesn't
 * reset the statement, so `reset` has to come before its next use: SQLite refuses to bind values
 * to a statement that was stepped and not reset.
 */
import type { SqlRow, SqlValue } from "../types";
import {
  SQLITE_DONE,
  SQLITE_FLOAT,
  SQLITE_INTEGER,
  SQLITE_NULL,
  SQLITE_OK,
  SQLITE_ROW,
} from "./codes";
import type { Engine } from "./Engine";
import type { Pointer } from "./WasmExports";

const LARGEST_INT = 0x7fffffff;
/**
 * Tells SQLite to copy a text before the call returns, because the next string goes through the
 * same `texts`.
 */
const COPY_AT_ONCE = -1;
const NOTHING = 0;

/** Throws an error with SQLite's message, unless the result code means success. */
export function check(engine: Engine, database: Pointer, code: number): void {
  if (code === SQLITE_OK) return;
  const message = engine.memory.readText(engine.wasm.sqlite3_errmsg(database));
  throw new Error(message, { cause: engine.guard.takeFailure() });
}

export class Statement {
  private readonly pointer: Pointer;

  constructor(
    private readonly engine: Engine,
    private readonly database: Pointer,
    sql: string,
  ) {
    const { wasm, memory, texts, result } = engine;
    const length = texts.write(sql);
    // Without an address for the rest of the text, SQLite doesn't report it: what follows the
    // first statement is ignored.
    this.check(wasm.sqlite3_prepare_v2(database, texts.address, length, result, NOTHING));
    this.pointer = memory.readPointer(result);
    // SQLite reports success for an empty text or a mere comment, but gives no statement.
    if (this.pointer === NOTHING) throw new Error("There is no statement in the text.");
  }

  /** Returns the number of rows that an `INSERT`, `UPDATE` or `DELETE` has changed. */
  run(values: readonly SqlValue[]): number {
    const { wasm } = this.engine;
    this.bind(values);
    this.step();
    wasm.sqlite3_reset(this.pointer);
    return wasm.sqlite3_changes(this.database);
  }

  all(values: readonly SqlValue[]): SqlRow[] {
    this.bind(values);
    const rows: SqlRow[] = [];
    if (!this.step()) return rows;
    const names = this.columnNames();
    do {
      const row: SqlRow = {};
      // If two columns share a name, the later one wins: `SELECT 1 AS a, 2 AS a` gives `{ a: 2 }`.
      for (const [index, name] of names.entries()) row[name] = this.column(index);
      rows.push(row);
    } while (this.step());
    return rows;
  }

  /** Releases the locks and values of the last use. */
  reset(): void {
    this.engine.wasm.sqlite3_reset(this.pointer);
    this.engine.wasm.sqlite3_clear_bindings(this.pointer);
  }

  finalize(): void {
    this.engine.wasm.sqlite3_finalize(this.pointer);
  }

  private check(code: number): void {
    check(this.engine, this.database, code);
  }

  private step(): boolean {
    const code = this.engine.wasm.sqlite3_step(this.pointer);
    if (code !== SQLITE_ROW && code !== SQLITE_DONE) this.check(code);
    return code === SQLITE_ROW;
  }

  private bind(values: readonly SqlValue[]): void {
    // SQLite counts parameters from 1, so `values[0]` belongs to `?1`. Parameters without a value
    // keep their last one, or are NULL after `reset`.
    for (let index = 0; index < values.length; index += 1) {
      this.check(this.bindOne(index + 1, values[index] as SqlValue));
    }
  }

  private bindOne(index: number, value: SqlValue): number {
    const { wasm, texts } = this.engine;
    switch (typeof value) {
      case "string": {
        const length = texts.write(value);
        return wasm.sqlite3_bind_text(this.pointer, index, texts.address, length, COPY_AT_ONCE);
      }
      case "number":
        // 1.5 and 2 ** 53 are bound as doubles, 5 as a 32-bit integer and 3,000,000,000 as a
        // 64-bit one.
        if (!Number.isSafeInteger(value)) {
          return wasm.sqlite3_bind_double(this.pointer, index, value);
        }
        return Math.abs(value) <= LARGEST_INT
          ? wasm.sqlite3_bind_int(this.pointer, index, value)
          : wasm.sqlite3_bind_int64(this.pointer, index, BigInt(value));
      case "boolean":
        return wasm.sqlite3_bind_int(this.pointer, index, Number(value));
      default:
        return wasm.sqlite3_bind_null(this.pointer, index);
    }
  }

  private columnNames(): string[] {
    const { wasm, memory } = this.engine;
    const length = wasm.sqlite3_column_count(this.pointer);
    return Array.from({ length }, (_, column) =>
      memory.readText(wasm.sqlite3_column_name(this.pointer, column)),
    );
  }

  private column(index: number): string | number | null {
    const { wasm, memory } = this.engine;
    switch (wasm.sqlite3_column_type(this.pointer, index)) {
      case SQLITE_NULL:
        return null;
      case SQLITE_INTEGER:
      case SQLITE_FLOAT:
        return wasm.sqlite3_column_double(this.pointer, index);
      default: {
        // The text has to be fetched before its length, since fetching may convert the value and
        // change its size in bytes.
        const address = wasm.sqlite3_column_text(this.pointer, index);
        return memory.readText(address, wasm.sqlite3_column_bytes(this.pointer, index));
      }
    }
  }
}
