import type { SqlValue } from "@/platform/sqlite/types";
import type { Database } from "../Database";
import type { SqlStatement } from "../sql/SqlStatement";

export class DatabaseUpdateHelper {
  constructor(private readonly database: Database) {}

  /** Updates the rows that match all conditions, such as `{ text: "pk = ?", values: [3] }`. */
  async updateTableWithFieldsData(
    table: string,
    columns: readonly string[],
    values: readonly SqlValue[],
    conditions: readonly SqlStatement[] = [],
  ): Promise<void> {
    if (columns.length === 0 || values.length === 0) return;
    if (columns.length !== values.length) throw "Incorrect update data";
    const where = conditions.map(({ text }) => text).join(" AND ");
    await this.database.execute(
      `UPDATE ${table} SET ${columns.map((name) => `${name} = ?`).join(", ")}${where && ` WHERE ${where}`}`,
      [...values, ...conditions.flatMap((condition) => condition.values)],
    );
  }

  /** Replaces values of a column. The keys of the map are the old values; all other values stay. */
  async updateFieldWithCase(
    table: string,
    column: string,
    newValues: ReadonlyMap<SqlValue, SqlValue>,
  ): Promise<void> {
    if (!table || !column || newValues.size === 0) return;
    const cases = Array.from(newValues, () => `WHEN ${column} = ? THEN ?`).join(" ");
    await this.database.execute(
      `UPDATE ${table} SET ${column} = CASE ${cases} ELSE ${column} END`,
      [...newValues].flat(),
    );
  }
}
