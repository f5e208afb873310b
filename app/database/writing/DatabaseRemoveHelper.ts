import { ArrayHelper } from "@/core/helpers/ArrayHelper";
import type { SqlValue } from "@/platform/sqlite/types";
import type { Database } from "../Database";

/**
 * The maximum number of values in one statement. Between two statements, other tasks can use the
 * database.
 */
const CHUNK_SIZE = 30_000;

/** All values as one JSON text. Because of the `+`, the number 5 also matches the text "5". */
const LIST = "(SELECT +value FROM json_each(?))";

export class DatabaseRemoveHelper {
  constructor(private readonly database: Database) {}

  removeWithIDs(table: string, ids: readonly SqlValue[]): Promise<void> {
    return this.removeWithFieldData(table, "pk", ids);
  }

  removeWithFieldData(table: string, column: string, values: readonly SqlValue[]): Promise<void> {
    return this.executeInChunks(
      values,
      (list) => `DELETE FROM ${table} WHERE ${column} IN ${list}`,
    );
  }

  /**
   * Deletes the rows with these IDs, except for rows that are newer than the date next to their ID.
   */
  removeIfMadeUntil(
    table: string,
    dateColumn: string,
    rows: readonly (readonly [id: number, date: number])[],
  ): Promise<void> {
    return this.inTransaction(rows, async () => {
      const sql = `DELETE FROM ${table} WHERE pk = ? AND ${dateColumn} <= ?`;
      await this.database.executeMany(sql, rows);
    });
  }

  /**
   * Moves the matching rows to new negative IDs, which the server never uses, so that their old IDs
   * are free.
   */
  freeIDs(table: string, ids: readonly SqlValue[], condition: string): Promise<void> {
    const negative = `(SELECT min(0, min(pk)) FROM ${table}) - pk`;
    return this.executeInChunks(
      ids,
      (list) => `UPDATE ${table} SET pk = ${negative} WHERE pk IN ${list} AND ${condition}`,
    );
  }

  /**
   * Deletes the rows that match one of the records. `map` contains the column for each key to
   * compare.
   */
  removeWithMap<Key extends string>(
    table: string,
    map: Record<Key, string>,
    records: readonly { readonly [K in NoInfer<Key>]: SqlValue }[],
  ): Promise<void> {
    const keys = Object.keys(map) as Key[];
    return this.removeRows(
      table,
      keys.map((key) => map[key]),
      records.map((record) => keys.map((key) => record[key])),
    );
  }

  /** Deletes the rows with these values. Each element of `rows` has one value for each column. */
  removeRows(
    table: string,
    columns: readonly string[],
    rows: readonly (readonly SqlValue[])[],
  ): Promise<void> {
    return this.inTransaction(rows, async () => {
      await this.database.executeMany(
        `DELETE FROM ${table} WHERE (${columns}) IN (VALUES (${columns.map(() => "?")}))`,
        rows,
      );
    });
  }

  private executeInChunks(
    values: readonly SqlValue[],
    statementFor: (list: string) => string,
  ): Promise<void> {
    return this.inTransaction(values, async () => {
      for (const chunk of ArrayHelper.splitArrayToChunks(values, CHUNK_SIZE)) {
        await this.database.execute(statementFor(LIST), [JSON.stringify(chunk)]);
      }
    });
  }

  private async inTransaction(rows: readonly unknown[], remove: () => Promise<void>) {
    if (rows.length > 0) await this.database.inTransaction(remove, true);
  }
}
