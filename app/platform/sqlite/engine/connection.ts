import type { SqlResult, SqlRow, SqlValue } from "../types";
import { type Engine, FILE_SYSTEM } from "./fileSystem";

type Statement = ReturnType<InstanceType<Engine["oo1"]["DB"]>["prepare"]>;

const MOST_STATEMENTS = 100;

/** The same calls as those of a connection, but answered at once. */
export interface DirectConnection {
  run(sql: string, values?: readonly SqlValue[]): SqlResult;
  all(sql: string, values?: readonly SqlValue[]): SqlRow[];
  runMany(sql: string, rows: readonly (readonly SqlValue[])[]): SqlResult;
  close(): void;
}

export function connect({ capi, oo1 }: Engine, path: string): DirectConnection {
  const database = new oo1.DB({ filename: path, flags: "rw", vfs: FILE_SYSTEM });
  const statements = new Map<string, Statement>();

  /** Kept for their next use; the one that was not used for longest makes place. */
  function prepared(sql: string): Statement {
    const statement = statements.get(sql) ?? database.prepare(sql);
    statements.delete(sql);
    statements.set(sql, statement);
    const [oldest] = statements.keys();
    if (statements.size > MOST_STATEMENTS && oldest !== undefined) {
      statements.get(oldest)?.finalize();
      statements.delete(oldest);
    }
    return statement;
  }

  function execute(sql: string, rows: readonly (readonly SqlValue[])[]): SqlResult {
    const statement = prepared(sql);
    let changes = 0;
    try {
      for (const values of rows) {
        if (values.length > 0) statement.bind(values);
        statement.step();
        statement.reset();
        changes += Number(database.changes());
      }
    } finally {
      statement.reset().clearBindings();
    }
    return { changes, lastInsertRowId: Number(capi.sqlite3_last_insert_rowid(database)) };
  }

  return {
    run: (sql, values = []) => execute(sql, [values]),
    runMany: execute,
    all(sql, values = []) {
      const statement = prepared(sql);
      const rows: SqlRow[] = [];
      try {
        if (values.length > 0) statement.bind(values);
        while (statement.step()) rows.push(statement.get({}) as SqlRow);
      } finally {
        statement.reset().clearBindings();
      }
      return rows;
    },
    close() {
      for (const statement of statements.values()) statement.finalize();
      statements.clear();
      database.close();
    },
  };
}
