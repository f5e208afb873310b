/*
 * Builds a DELETE statement from a table name and conditions that are joined by AND, with the
 * values kept apart from the text.
 */
import type { SqlSource, SqlStatement } from "./SqlStatement";
import { type ConditionValue, WhereClause } from "./WhereClause";

export class DeleteBuilder implements SqlSource {
  private table = "";
  private readonly conditions = new WhereClause();

  from(table: string): this {
    this.table = table;
    return this;
  }

  where(condition: string, ...values: readonly ConditionValue[]): this {
    this.conditions.add(condition, values);
    return this;
  }

  toStatement(): SqlStatement {
    // Without a condition the text is empty, so neither a space nor WHERE is added, and the
    // statement deletes every row of the table.
    const { text, values } = this.conditions.toStatement();
    return { text: `DELETE FROM ${this.table}${text && ` ${text}`}`, values };
  }
}
