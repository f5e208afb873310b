import { StatementCache } from "../StatementCache";
import type { SqlResult, SqlRow, SqlValue } from "../types";
import { SQLITE_OPEN_READWRITE } from "./codes";
import type { Engine } from "./Engine";
import { check, Statement } from "./Statement";
import type { Pointer } from "./WasmExports";

/** Like `SqliteConnection`, but synchronous. */
export interface DirectConnection {
  run(sql: string, values?: readonly SqlValue[]): SqlResult;
  all(sql: string, values?: readonly SqlValue[]): SqlRow[];
  runMany(sql: string, rows: readonly (readonly SqlValue[])[]): SqlResult;
  close(): void;
}

const OUR_FILE_SYSTEM = 0;

function openDatabase(engine: Engine, path: string): Pointer {
  const { wasm, memory, texts, result } = engine;
  texts.write(`${path}\0`);
  const code = wasm.sqlite3_open_v2(texts.address, result, SQLITE_OPEN_READWRITE, OUR_FILE_SYSTEM);
  const database = memory.readPointer(result);
  try {
    check(engine, database, code);
    return database;
  } catch (error) {
    wasm.sqlite3_close_v2(database);
    throw error;
  }
}

export function connect(engine: Engine, path: string): DirectConnection {
  const database = openDatabase(engine, path);
  const statements = new StatementCache<Statement>();

  function using<Result>(sql: string, action: (statement: Statement) => Result): Result {
    const statement = statements.take(sql) ?? new Statement(engine, database, sql);
    try {
      return action(statement);
    } finally {
      statement.reset();
      for (const unused of statements.put(sql, statement)) unused.finalize();
    }
  }

  const runMany = (sql: string, rows: readonly (readonly SqlValue[])[]): SqlResult =>
    using(sql, (statement) => {
      let changes = 0;
      for (const values of rows) changes += statement.run(values);
      const lastInsertRowId = Number(engine.wasm.sqlite3_last_insert_rowid(database));
      return { changes, lastInsertRowId };
    });

  return {
    run: (sql, values = []) => runMany(sql, [values]),
    runMany,
    all: (sql, values = []) => using(sql, (statement) => statement.all(values)),
    close() {
      for (const statement of statements.clear()) statement.finalize();
      engine.wasm.sqlite3_close_v2(database);
    },
  };
}
