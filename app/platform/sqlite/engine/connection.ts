import { StatementCache } from "../StatementCache";
import type { SqlResult, SqlRow, SqlValue } from "../types";
import type { Engine } from "./Engine";
import { FILE_SYSTEM } from "./fileSystem";
import { type Database, Statement } from "./Statement";

/** The same calls as those of a connection, but answered at once. */
export interface DirectConnection {
  run(sql: string, values?: readonly SqlValue[]): SqlResult;
  all(sql: string, values?: readonly SqlValue[]): SqlRow[];
  runMany(sql: string, rows: readonly (readonly SqlValue[])[]): SqlResult;
  close(): void;
}

function openDatabase(engine: Engine, path: string): Database {
  try {
    return new engine.sqlite3.oo1.DB({ filename: path, flags: "rw", vfs: FILE_SYSTEM });
  } catch (error) {
    throw new Error((error as Error).message, { cause: engine.takeStorageFailure() });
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
      const pointer = database.pointer as number;
      const lastInsertRowId = Number(engine.compiled.sqlite3_last_insert_rowid(pointer));
      return { changes, lastInsertRowId };
    });

  return {
    run: (sql, values = []) => runMany(sql, [values]),
    runMany,
    all: (sql, values = []) => using(sql, (statement) => statement.all(values)),
    close() {
      for (const statement of statements.clear()) statement.finalize();
      database.close();
    },
  };
}
