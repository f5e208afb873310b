import { sqlite } from "@/platform/sqlite";
import type { SqliteConnection, SqlResult, SqlRow, SqlValue } from "@/platform/sqlite/types";
import { timers } from "@/platform/timers";

type Values = readonly SqlValue[];

const PAUSE_BEFORE_CLOSING = 5;
let savepointsCount = 0;
const NO_CHANGE: SqlResult = { changes: 0, lastInsertRowId: 0 };

/**
 * One opened file. Whoever still holds it after it was closed gets empty answers: a task that began
 * before a change of language ends without touching the new pair's rows.
 */
export class Database {
  private connection: SqliteConnection | undefined;
  private startedTransactionsCount = 0;
  /** Of the open scopes, the latest last. */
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

  /** The same statement for each row of values, prepared once. */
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

  /** All tasks share one transaction: it begins with the first open scope. */
  async transactionStart(): Promise<void> {
    if (!this.opened()) return;
    this.startedTransactionsCount = Math.max(0, this.startedTransactionsCount) + 1;
    if (this.startedTransactionsCount === 1) await this.execute("BEGIN TRANSACTION;");
  }

  /** The last open scope commits what all of them wrote. */
  async transactionEnd(): Promise<void> {
    if (!this.opened()) return;
    this.startedTransactionsCount -= 1;
    if (this.startedTransactionsCount > 0) return;
    this.savepoints = [];
    await this.execute("COMMIT;");
  }

  /** Undoes the whole shared transaction, whatever the depth. */
  async transactionRollback(): Promise<void> {
    if (!this.opened()) return;
    this.startedTransactionsCount -= 1;
    this.savepoints = [];
    await this.execute("ROLLBACK;");
  }

  /**
   * Does the work in a scope of its own: whole, or undone without touching what others wrote before. A
   * part of a larger work leaves the undoing to that, which hears of the failure.
   */
  async inTransaction(work: () => Promise<void>, isPart = false): Promise<void> {
    const isFirst = this.startedTransactionsCount <= 0;
    await this.transactionStart();
    // They cost a fifth of the time of a large answer.
    const savepoint = isFirst || isPart ? undefined : await this.setSavepoint();
    try {
      await work();
      if (savepoint) await this.leave(savepoint, "RELEASE");
    } catch (error) {
      // On a full disk the engine ends the transaction itself: then these fail, too, but only the
      // first failure tells why.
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
      // What can't be committed is undone; a file that refuses that too is closed all the same.
      await connection.run("ROLLBACK;").catch(() => {});
    }
  }

  private async setSavepoint(): Promise<string> {
    const savepoint = `scope${++savepointsCount}`;
    this.savepoints.push(savepoint);
    await this.execute(`SAVEPOINT ${savepoint}`);
    return savepoint;
  }

  /** Savepoints end from the latest on: one that another task has ended with its own is gone. */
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
