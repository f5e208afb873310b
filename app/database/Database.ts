import { sqlite } from "@/platform/sqlite";
import type { SqliteConnection, SqlResult, SqlRow, SqlValue } from "@/platform/sqlite/types";
import { timers } from "@/platform/timers";

type Values = readonly SqlValue[];

const PAUSE_BEFORE_CLOSING = 5;
let savepointsCount = 0;
const NO_CHANGE: SqlResult = { changes: 0, lastInsertRowId: 0 };

/**
 * A database file. While it isn't open, queries return no rows and writes do nothing, so that tasks
 * that are still running after a language change end without an error.
 */
export class Database {
  private connection: SqliteConnection | undefined;
  private startedTransactionsCount = 0;
  /** The open savepoints, oldest first. */
  private savepoints: string[] = [];
  private isClosed = false;

  constructor(
    readonly pathToFile: string | undefined,
    private readonly fullPathToFile: string | undefined,
  ) {}

  async prepare(): Promise<void> {
    if (this.connection || this.isClosed) return;
    this.connection = await sqlite.open(this.fullPathToFile ?? this.pathToFile ?? "");
  }

  isOpen(): boolean {
    return this.opened() !== undefined;
  }

  async execute(text: string, values: Values = []): Promise<SqlResult> {
    return (await this.opened()?.run(text, values)) ?? NO_CHANGE;
  }

  /** Runs a statement once for each row of values, but only prepares it once. */
  async executeMany(text: string, rows: readonly Values[]): Promise<SqlResult> {
    return (await this.opened()?.runMany(text, rows)) ?? NO_CHANGE;
  }

  async getList<Row = SqlRow>(text: string, values: Values = []): Promise<Row[]> {
    return ((await this.opened()?.all(text, values)) ?? []) as Row[];
  }

  async getRow<Row = SqlRow>(text: string, values: Values = []): Promise<Row | undefined> {
    return (await this.getList<Row>(text, values))[0];
  }

  async getValue<Value = SqlRow[string]>(
    text: string,
    values: Values = [],
  ): Promise<Value | undefined> {
    return (await this.getColumn<Value>(text, values))[0];
  }

  async getColumn<Value = SqlRow[string]>(text: string, values: Values = []): Promise<Value[]> {
    const rows = await this.getList(text, values);
    const label = Object.keys(rows[0] ?? {})[0];
    return label === undefined ? [] : rows.map((row) => row[label] as Value);
  }

  getFullPathToFile(): string | undefined {
    return this.fullPathToFile;
  }

  /**
   * Joins the transaction that all tasks share, or begins it. Each call needs a matching
   * `transactionEnd` or `transactionRollback`.
   */
  async transactionStart(): Promise<void> {
    if (!this.opened()) return;
    this.startedTransactionsCount = Math.max(0, this.startedTransactionsCount) + 1;
    if (this.startedTransactionsCount === 1) await this.execute("BEGIN TRANSACTION;");
  }

  /** Ends a task's part of the shared transaction. The last task to call it commits. */
  async transactionEnd(): Promise<void> {
    if (!this.opened()) return;
    this.startedTransactionsCount -= 1;
    if (this.startedTransactionsCount > 0) return;
    this.savepoints = [];
    await this.execute("COMMIT;");
  }

  /** Rolls back the whole shared transaction, including the changes of other tasks. */
  async transactionRollback(): Promise<void> {
    if (!this.opened()) return;
    this.startedTransactionsCount -= 1;
    this.savepoints = [];
    await this.execute("ROLLBACK;");
  }

  /**
   * Runs `work` in the shared transaction. If it fails, its changes are rolled back, and so are
   * those that other tasks have made meanwhile. Set `isPart` for work inside a larger transaction:
   * a failure isn't undone here then, so the caller must roll back the whole.
   */
  async inTransaction(work: () => Promise<void>, isPart = false): Promise<void> {
    const isFirst = this.startedTransactionsCount <= 0;
    await this.transactionStart();
    // Parts need no savepoint. Setting one for each of them would take up a fifth of the time in
    // which a large response is saved.
    const savepoint = isFirst || isPart ? undefined : await this.setSavepoint();
    try {
      await work();
      if (savepoint) await this.leave(savepoint, "RELEASE");
    } catch (error) {
      // On a full disk, SQLite has already rolled back the transaction, so the following statements
      // fail, too. Their errors are ignored, because only the first one tells the cause.
      if (savepoint) await this.leave(savepoint, "ROLLBACK TO").catch(() => {});
      await (isFirst ? this.transactionRollback() : this.transactionEnd()).catch(() => {});
      throw error;
    }
    await this.transactionEnd();
  }

  async close(): Promise<void> {
    const { connection } = this;
    if (!connection || this.isClosed) return;
    this.isClosed = true;
    if (this.startedTransactionsCount > 0) await this.finishTransaction(connection);
    await timers.wait(PAUSE_BEFORE_CLOSING);
    this.connection = undefined;
    await connection.close();
  }

  private async finishTransaction(connection: SqliteConnection): Promise<void> {
    this.startedTransactionsCount = 0;
    try {
      await connection.run("COMMIT;");
    } catch {
      // Roll back instead. The file is closed even if this fails, too.
      await connection.run("ROLLBACK;").catch(() => {});
    }
  }

  private async setSavepoint(): Promise<string> {
    const savepoint = `scope${++savepointsCount}`;
    this.savepoints.push(savepoint);
    await this.execute(`SAVEPOINT ${savepoint}`);
    return savepoint;
  }

  /**
   * Releases a savepoint or rolls back to it. Both also end all newer savepoints, which belong to
   * other tasks. So only the newest savepoint is released, and a savepoint that another task has
   * already ended is skipped.
   */
  private async leave(savepoint: string, command: "RELEASE" | "ROLLBACK TO"): Promise<void> {
    const position = this.savepoints.indexOf(savepoint);
    if (position < 0) return;
    const isLatest = position === this.savepoints.length - 1;
    if (command === "RELEASE" && !isLatest) return;
    this.savepoints.length = position;
    await this.execute(`${command} ${savepoint}`);
  }

  private opened(): SqliteConnection | undefined {
    return this.isClosed ? undefined : this.connection;
  }
}
