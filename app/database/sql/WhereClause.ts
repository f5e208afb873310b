import type { SqlValue } from "@/platform/sqlite/types";
import { isSqlSource, type SqlSource, type SqlStatement } from "./SqlStatement";

/**
 * The value for a "?" in a condition. A list becomes one "?" for each element, and a builder
 * becomes a subquery.
 */
export type ConditionValue = SqlValue | undefined | readonly SqlValue[] | SqlSource;

/**
 * Longer lists are passed as one JSON text, because SQLite only allows about 32,000 values in a
 * statement.
 */
const MOST_PLACEHOLDERS = 1000;

function renderList(values: readonly SqlValue[]): SqlStatement {
  if (values.length <= MOST_PLACEHOLDERS) return { text: values.map(() => "?").join(","), values };
  return { text: "SELECT value FROM json_each(?)", values: [JSON.stringify(values)] };
}

function renderValue(value: ConditionValue): SqlStatement {
  if (isSqlSource(value)) return value.toStatement();
  if (Array.isArray(value)) return renderList(value);
  return { text: "?", values: [(value ?? null) as SqlValue] };
}

export function renderCondition(
  condition: string,
  values: readonly ConditionValue[],
): SqlStatement {
  // A shortcut, because most of the texts are just column names, and a query has dozens of them.
  if (!condition.includes("?")) return { text: condition, values: [] };
  const parts = condition.split("?");
  const rendered = parts.slice(1).map((_, i) => renderValue(values[i]));
  return {
    text: parts.map((part, i) => part + (rendered[i]?.text ?? "")).join(""),
    values: rendered.flatMap((part) => part.values),
  };
}

/** Conditions joined by AND. Each is put in parentheses, so it can contain an OR. */
export class WhereClause {
  private readonly conditions: SqlStatement[] = [];

  add(condition: string, values: readonly ConditionValue[]): void {
    this.conditions.push(renderCondition(condition, values));
  }

  toStatement(): SqlStatement {
    if (this.conditions.length === 0) return { text: "", values: [] };
    return {
      text: `WHERE ${this.conditions.map(({ text }) => `(${text})`).join(" AND ")}`,
      values: this.conditions.flatMap(({ values }) => values),
    };
  }
}
