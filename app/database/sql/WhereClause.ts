import type { SqlValue } from "@/platform/sqlite/types";
import { isSqlSource, type SqlSource, type SqlStatement } from "./SqlStatement";

/** A list stands for as many placeholders as it has elements, a statement for its own text. */
export type ConditionValue = SqlValue | undefined | readonly SqlValue[] | SqlSource;

/** SQLite takes some 32,000 values in one statement; a longer list travels as one text. */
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
  // Most are names of columns; a query has dozens of them.
  if (!condition.includes("?")) return { text: condition, values: [] };
  const parts = condition.split("?");
  const rendered = parts.slice(1).map((_, i) => renderValue(values[i]));
  return {
    text: parts.map((part, i) => part + (rendered[i]?.text ?? "")).join(""),
    values: rendered.flatMap((part) => part.values),
  };
}

/** Conditions that must all hold; each keeps its meaning, whatever the others are. */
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
