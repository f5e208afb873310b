import { openDatabaseAsync, type SQLiteStatement } from "expo-sqlite";
import { clock } from "../clock";
import { files } from "../files";
import { taskQueue } from "../taskQueue";
import { StatementCache } from "./StatementCache";
import type { Sqlite, SqlResult, SqlRow, SqlValue } from "./types";

/** With write-ahead logging, saving an answer in a quiz doesn't wait for the disk. */
const SETUP = "PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL;";
const MILLISECONDS_WITHOUT_PAUSE = 8;

const OPTIONS = {
  useNewConnection: true,
  // Otherwise, closing also finalizes statements that search tables use internally. The app crashes
  // when these tables finalize them again.
  finalizeUnusedStatementsBeforeClosing: false,
};

async function openDatabase(path: string) {
  if (!(await files.exists(path))) throw new Error(`No database lies at "${path}".`);
  const end = path.lastIndexOf("/");
  const database = await openDatabaseAsync(path.slice(end + 1), OPTIONS, path.slice(0, end));
  await database.execAsync(SETUP).catch(async (error) => {
    await database.closeAsync();
    throw error;
  });
  return database;
}

async function run(statement: SQLiteStatement, values: readonly SqlValue[]): Promise<SqlResult> {
  const result = await statement.executeAsync(values as SqlValue[]);
  const { changes, lastInsertRowId } = result;
  await result.resetAsync();
  return { changes, lastInsertRowId };
}

async function all(statement: SQLiteStatement, values: readonly SqlValue[]): Promise<SqlRow[]> {
  const result = await statement.executeAsync<SqlRow>(values as SqlValue[]);
  return result.getAllAsync();
}

function runAtOnce(statement: SQLiteStatement, values: readonly SqlValue[]): SqlResult {
  const result = statement.executeSync(values as SqlValue[]);
  const { changes, lastInsertRowId } = result;
  result.resetSync();
  return { changes, lastInsertRowId };
}

/**
 * Runs the statement for each row. Uses synchronous calls, which are much faster but block the app.
 * An asynchronous call now and then lets the app respond. A timer wouldn't work, because timers
 * don't run in the background.
 */
async function runMany(statement: SQLiteStatement, rows: readonly (readonly SqlValue[])[]) {
  const total: SqlResult = { changes: 0, lastInsertRowId: 0 };
  let pauseAt = clock.now() + MILLISECONDS_WITHOUT_PAUSE;
  for (const values of rows) {
    const isPauseDue = clock.now() >= pauseAt;
    const result = isPauseDue ? await run(statement, values) : runAtOnce(statement, values);
    total.changes += result.changes;
    total.lastInsertRowId = result.lastInsertRowId;
    if (isPauseDue) pauseAt = clock.now() + MILLISECONDS_WITHOUT_PAUSE;
  }
  return total;
}

const ROW = /VALUES \((\?(?:,\?)*)\)/;

/**
 * Turns a statement for one row into one for a list of rows, which is passed as one JSON text.
 * Without `jsonb`, SQLite would parse a row again for each of its values.
 */
const forAllRows = (sql: string) =>
  sql.replace(ROW, (_, places: string) => {
    const columns = places.split(",").map((_place, index) => `given->>${index}`);
    const list = "SELECT jsonb(value) AS given FROM json_each(?)";
    return `WITH list AS MATERIALIZED (${list}) SELECT ${columns} FROM list WHERE true`;
  });

const HALF_CHARACTER = "\\ud";

/**
 * Turns rows into JSON. Half a character (a lone surrogate) is replaced, because SQLite would cut
 * the text off there.
 */
function jsonOf(rows: readonly (readonly SqlValue[])[]): string {
  const json = JSON.stringify(rows);
  if (!json.includes(HALF_CHARACTER)) return json;
  return JSON.stringify(rows, (_, value) =>
    typeof value === "string" ? value.toWellFormed() : value,
  );
}

export const sqlite: Sqlite = {
  isHeldElsewhere: async () => false,
  async open(path) {
    const database = await openDatabase(path);
    // The app crashes if statements of one connection overlap.
    const inTurn = taskQueue();
    const statements = new StatementCache<SQLiteStatement>();

    const using = <Result>(sql: string, action: (statement: SQLiteStatement) => Promise<Result>) =>
      inTurn(async () => {
        const statement = statements.take(sql) ?? (await database.prepareAsync(sql));
        const result = await action(statement).catch(async (error) => {
          // Finalizing a statement throws its last error again.
          await statement.finalizeAsync().catch(() => {});
          throw error;
        });
        for (const unused of statements.put(sql, statement)) await unused.finalizeAsync();
        return result;
      });

    return {
      run: (sql, values = []) => using(sql, (statement) => run(statement, values)),
      all: (sql, values = []) => using(sql, (statement) => all(statement, values)),
      /**
       * If possible, passes all rows in one call, because passing a single value takes longer than
       * writing it.
       */
      runMany(sql, rows) {
        const whole = forAllRows(sql);
        return using(whole, (statement) =>
          whole === sql ? runMany(statement, rows) : run(statement, [jsonOf(rows)]),
        );
      },
      close: () =>
        inTurn(async () => {
          for (const statement of statements.clear()) await statement.finalizeAsync();
          await database.closeAsync();
        }),
    };
  },
};
