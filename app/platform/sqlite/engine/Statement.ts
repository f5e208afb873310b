import type { SqlRow, SqlValue } from "../types";
import type { Engine } from "./Engine";

export type Database = InstanceType<Engine["sqlite3"]["oo1"]["DB"]>;

const LARGEST_INT = 0x7fffffff;
const COPY_AT_ONCE = -1;

export class Statement {
  private readonly prepared: ReturnType<Database["prepare"]>;
  private readonly pointer: number;

  constructor(
    private readonly engine: Engine,
    private readonly database: Database,
    sql: string,
  ) {
    this.prepared = database.prepare(sql);
    this.pointer = this.prepared.pointer as number;
  }

  /** Gives the number of rows that the statement changed. */
  run(values: readonly SqlValue[]): number {
    const { compiled } = this.engine;
    this.bind(values);
    this.step();
    compiled.sqlite3_reset(this.pointer);
    return compiled.sqlite3_changes(this.database.pointer as number);
  }

  all(values: readonly SqlValue[]): SqlRow[] {
    this.bind(values);
    const rows: SqlRow[] = [];
    if (!this.step()) return rows;
    const names = this.columnNames();
    do {
      const row: SqlRow = {};
      for (const [index, name] of names.entries()) row[name] = this.column(index);
      rows.push(row);
    } while (this.step());
    return rows;
  }

  /** Afterwards nothing of the last use is left: no lock, no values. */
  reset(): void {
    this.engine.compiled.sqlite3_reset(this.pointer);
    this.engine.compiled.sqlite3_clear_bindings(this.pointer);
  }

  finalize(): void {
    this.prepared.finalize();
  }

  private check(code: number): void {
    if (code === this.engine.sqlite3.capi.SQLITE_OK) return;
    const message = this.engine.sqlite3.capi.sqlite3_errmsg(this.database);
    throw new Error(message, { cause: this.engine.takeStorageFailure() });
  }

  private step(): boolean {
    const { SQLITE_DONE, SQLITE_ROW } = this.engine.sqlite3.capi;
    const code = this.engine.compiled.sqlite3_step(this.pointer);
    if (code !== SQLITE_ROW && code !== SQLITE_DONE) this.check(code);
    return code === SQLITE_ROW;
  }

  private bind(values: readonly SqlValue[]): void {
    for (let index = 0; index < values.length; index += 1) {
      this.check(this.bindOne(index + 1, values[index] as SqlValue));
    }
  }

  private bindOne(index: number, value: SqlValue): number {
    const { compiled, texts } = this.engine;
    switch (typeof value) {
      case "string": {
        const length = texts.write(value);
        return compiled.sqlite3_bind_text(this.pointer, index, texts.address, length, COPY_AT_ONCE);
      }
      case "number":
        if (!Number.isSafeInteger(value)) {
          return compiled.sqlite3_bind_double(this.pointer, index, value);
        }
        return Math.abs(value) <= LARGEST_INT
          ? compiled.sqlite3_bind_int(this.pointer, index, value)
          : compiled.sqlite3_bind_int64(this.pointer, index, BigInt(value));
      case "boolean":
        return compiled.sqlite3_bind_int(this.pointer, index, Number(value));
      default:
        return compiled.sqlite3_bind_null(this.pointer, index);
    }
  }

  private columnNames(): string[] {
    const { compiled, sqlite3 } = this.engine;
    const length = compiled.sqlite3_column_count(this.pointer);
    return Array.from(
      { length },
      (_, column) =>
        sqlite3.wasm.cstrToJs(compiled.sqlite3_column_name(this.pointer, column)) ?? "",
    );
  }

  private column(index: number): string | number | null {
    const { compiled, sqlite3, texts } = this.engine;
    switch (compiled.sqlite3_column_type(this.pointer, index)) {
      case sqlite3.capi.SQLITE_NULL:
        return null;
      case sqlite3.capi.SQLITE_INTEGER:
      case sqlite3.capi.SQLITE_FLOAT:
        return compiled.sqlite3_column_double(this.pointer, index);
      default: {
        const address = compiled.sqlite3_column_text(this.pointer, index);
        return texts.read(address, compiled.sqlite3_column_bytes(this.pointer, index));
      }
    }
  }
}
