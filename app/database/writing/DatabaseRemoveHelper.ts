import { ArrayHelper } from "@/core/helpers/ArrayHelper";
import type { SqlValue } from "@/platform/sqlite/types";
import type { Database } from "../Database";

/** SQLite takes some 32,000 values in one statement. */
const CHUNK_SIZE = 30_000;

export class DatabaseRemoveHelper {
  constructor(private readonly database: Database) {}

  removeWithIDs(table: string, ids: readonly SqlValue[]): Promise<void> {
    return this.removeWithFieldData(table, "pk", ids);
  }

  removeWithFieldData(table: string, column: string, values: readonly SqlValue[]): Promise<void> {
    return this.inTransaction(values, async () => {
      for (const chunk of ArrayHelper.splitArrayToChunks(values, CHUNK_SIZE)) {
        const placeholders = chunk.map(() => "?").join(",");
        await this.database.execute(
          `DELETE FROM ${table} WHERE ${column} IN (${placeholders})`,
          chunk,
        );
      }
    });
  }

  /** Deletes the rows that match a record in all columns that the map names. */
  removeWithMap<Key extends string>(
    table: string,
    map: Record<Key, string>,
    records: readonly { readonly [K in NoInfer<Key>]: SqlValue }[],
  ): Promise<void> {
    const keys = Object.keys(map) as Key[];
    const conditions = keys.map((key) => `${map[key]} = ?`).join(" AND ");
    return this.inTransaction(records, async () => {
      await this.database.executeMany(
        `DELETE FROM ${table} WHERE ${conditions}`,
        records.map((record) => keys.map((key) => record[key])),
      );
    });
  }

  private async inTransaction(rows: readonly unknown[], remove: () => Promise<void>) {
    if (rows.length > 0) await this.database.inTransaction(remove);
  }
}
