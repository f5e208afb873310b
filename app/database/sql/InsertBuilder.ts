/*
 * Builds a statement that inserts one row: the columns are collected by name, then written with
 * one "?" each and the values in the same order.
 */
import type { SqlValue } from "@/platform/sqlite/types";
import type { SqlSource, SqlStatement } from "./SqlStatement";

export class InsertBuilder implements SqlSource {
  private table = "";
  /**
   * A Map keeps the order of insertion, so its keys and values line up. Setting a column again
   * replaces the value but keeps the position.
   */
  private readonly row = new Map<string, SqlValue>();

  constructor(private readonly leadingWords: string) {}

  into(table: string): this {
    this.table = table;
    return this;
  }

  set(column: string, value: SqlValue | undefined): this {
    // An undefined value is written as NULL. The column is still listed, so a default in the table
    // doesn't apply.
    this.row.set(column, value ?? null);
    return this;
  }

  setFields(fields: Record<string, SqlValue | undefined>): this {
    for (const [column, value] of Object.entries(fields)) this.set(column, value);
    return this;
  }

  toStatement(): SqlStatement {
    const columns = [...this.row.keys()];
    return {
      text: `${this.leadingWords} INTO ${this.table} (${columns.join(", ")}) VALUES (${columns.map(() => "?").join(", ")})`,
      values: [...this.row.values()],
    };
  }
}
