/*
 * Puts database tables into a known state for a test, one awaited statement after another.
 */
import type { SqlValue } from "@/platform/sqlite/types";
import { CurrentDatabase } from "../CurrentDatabase";

type Rows = Record<string, readonly Record<string, SqlValue>[]>;

/** Replaces all rows of the given tables. */
export async function fillDatabase(tables: Rows): Promise<void> {
  for (const [table, rows] of Object.entries(tables)) {
    await CurrentDatabase.execute(`DELETE FROM ${table}`);
    for (const row of rows) {
      // The column names come from each row, so rows may differ in their columns. A table with an
      // empty list is just cleared.
      const columns = Object.keys(row);
      await CurrentDatabase.execute(
        `INSERT INTO ${table} (${columns.join(",")}) VALUES (${columns.map(() => "?").join(",")})`,
        Object.values(row),
      );
    }
  }
}
