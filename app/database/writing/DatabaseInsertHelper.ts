import { ArrayHelper } from "@/core/helpers/ArrayHelper";
import type { SqlValue } from "@/platform/sqlite/types";
import type { Database } from "../Database";

export type ProgressCallback = (percentage: number) => void;
export type FieldValue = SqlValue | undefined;

const BATCH_SIZE = 500;

/** If a row with the same `pk` exists, only the given columns are changed. */
const upsertOf = (table: string, columns: readonly string[]) =>
  `INSERT OR REPLACE INTO ${table} (${columns.join(",")}) VALUES (${columns.map(() => "?").join(",")})` +
  ` ON CONFLICT (PK) DO UPDATE SET ${columns.map((name) => `${name}=excluded.${name}`).join(",")}`;

/**
 * Replaces undefined with null. Most rows are complete and aren't copied, because copying all rows
 * would take half as long as writing them.
 */
const withNulls = (row: readonly FieldValue[]): readonly SqlValue[] =>
  row.includes(undefined) ? row.map((value) => value ?? null) : (row as readonly SqlValue[]);

/**
 * Inserts or updates many rows. Throws if a row can't be written, so that no loss goes unnoticed.
 */
export class DatabaseInsertHelper {
  private onProgress: ProgressCallback | undefined;

  constructor(private readonly database: Database) {}

  setOnProgressUpdate(onProgress?: ProgressCallback): this {
    this.onProgress = onProgress;
    return this;
  }

  insertField(table: string, column: string, values: readonly FieldValue[]): Promise<void> {
    return this.insertFields(
      table,
      [column],
      values.map((value) => [value]),
    );
  }

  async insertFields(
    table: string,
    columns: readonly string[],
    rows: readonly (readonly FieldValue[])[],
  ): Promise<void> {
    if (rows.length === 0) return;
    await this.database.inTransaction(async () => {
      await this.insertBatches(upsertOf(table, columns), rows);
      this.onProgress?.(100);
    }, true);
  }

  insertIdNameData(table: string, records: readonly { id: number; name: string }[]): Promise<void> {
    return this.insertWithMap(table, { id: "pk", name: "name" }, records);
  }

  /** `map` contains the column for each key of the records. */
  insertWithMap<Key extends string>(
    table: string,
    map: Record<Key, string>,
    records: readonly { readonly [K in NoInfer<Key>]?: FieldValue }[],
  ): Promise<void> {
    const keys = Object.keys(map) as Key[];
    return this.insertFields(
      table,
      keys.map((key) => map[key]),
      records.map((record) => keys.map((key) => record[key])),
    );
  }

  private async insertBatches(text: string, rows: readonly (readonly FieldValue[])[]) {
    let written = 0;
    for (const batch of ArrayHelper.splitArrayToChunks(rows, BATCH_SIZE)) {
      await this.database.executeMany(text, batch.map(withNulls));
      written += batch.length;
      if (batch.length === BATCH_SIZE) this.onProgress?.(Math.floor((written * 100) / rows.length));
    }
  }
}
