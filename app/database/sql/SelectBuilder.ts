/*
 * Collects the parts of a SELECT statement and puts them together in the order that SQL requires.
 * Each part holds its text along with its own values, so the two are sorted together and every
 * value stays with its "?". Builders can be nested as a source, a joined table, a condition's
 * value or a union. A nested builder is rendered as soon as it is passed in, except in a union,
 * where this waits until the whole statement is rendered.
 */
import type { SqlSource, SqlStatement } from "./SqlStatement";
import { isSqlSource } from "./SqlStatement";
import { type ConditionValue, renderCondition, WhereClause } from "./WhereClause";

/**
 * Stands for a clause that isn't there; toStatement() leaves out parts with an empty text.
 */
const NOTHING: SqlStatement = { text: "", values: [] };

/** Builds a SELECT statement. The methods can be called in any order. */
export class SelectBuilder implements SqlSource {
  private isDistinct = false;
  private source = NOTHING;
  private readonly fields: SqlStatement[] = [];
  private readonly joins: SqlStatement[] = [];
  private readonly conditions = new WhereClause();
  private readonly groups: string[] = [];
  private readonly orders: SqlStatement[] = [];
  private readonly unions: SqlSource[] = [];
  /**
   * Undefined means that there is no such clause, which differs from a limit of 0.
   */
  private rowLimit: number | undefined;
  private rowOffset: number | undefined;

  from(source: string | SqlSource, alias?: string): this {
    // A builder is rendered here, so changes made to it afterwards have no effect on this
    // statement.
    const { text, values } = isSqlSource(source)
      ? inParentheses(source)
      : { text: source, values: [] };
    this.source = { text: `FROM ${text}${alias ? ` ${alias}` : ""}`, values };
    return this;
  }

  /** `label` can be an SQL keyword, such as "order". */
  field(expression: string, label?: string, values: readonly ConditionValue[] = []): this {
    const { text, values: bound } = renderCondition(expression, values);
    this.fields.push({ text: label ? `${text} AS "${label}"` : text, values: bound });
    return this;
  }

  where(condition: string, ...values: readonly ConditionValue[]): this {
    this.conditions.add(condition, values);
    return this;
  }

  join(table: string | SqlSource, alias: string, on: string, ...values: ConditionValue[]): this {
    return this.addJoin("INNER JOIN", table, alias, renderCondition(on, values));
  }

  left_join(
    table: string | SqlSource,
    alias: string,
    on: string,
    ...values: ConditionValue[]
  ): this {
    return this.addJoin("LEFT JOIN", table, alias, renderCondition(on, values));
  }

  /** An inner join that SQLite doesn't reorder: the tables before it are always read first. */
  cross_join(table: string, alias: string, on: string): this {
    // No values can be passed, so a "?" in `on` would be bound to NULL.
    return this.addJoin("CROSS JOIN", table, alias, renderCondition(on, []));
  }

  group(expression: string): this {
    // Unlike order(), this binds no values, so the expression must not contain a "?".
    this.groups.push(expression);
    return this;
  }

  order(expression: string, isAscending = true, ...values: ConditionValue[]): this {
    const { text, values: bound } = renderCondition(expression, values);
    this.orders.push({ text: `${text} ${isAscending ? "ASC" : "DESC"}`, values: bound });
    return this;
  }

  limit(count: number): this {
    this.rowLimit = count;
    return this;
  }

  offset(count: number): this {
    this.rowOffset = count;
    return this;
  }

  distinct(): this {
    this.isDistinct = true;
    return this;
  }

  union(statement: SqlSource): this {
    // Only the reference is kept. Changes to the other statement still count until toStatement()
    // is called.
    this.unions.push(statement);
    return this;
  }

  toStatement(): SqlStatement {
    // Without fields, every column is selected.
    const fields = this.fields.length > 0 ? listOf(this.fields) : { text: "*", values: [] };
    // The order of this array decides both the text and the order of the values, so a clause can't
    // be moved in one without the other. Unions come last, after ORDER BY and LIMIT. A statement
    // that needs these for the combined rows has to be wrapped in another SELECT.
    const clauses = [
      { text: this.isDistinct ? "SELECT DISTINCT" : "SELECT", values: [] },
      fields,
      this.source,
      ...this.joins,
      this.conditions.toStatement(),
      clause("GROUP BY", { text: this.groups.join(", "), values: [] }),
      clause("ORDER BY", listOf(this.orders)),
      ...this.page(),
      ...this.unions.map((statement) => clause("UNION", statement.toStatement())),
    ].filter(({ text }) => text !== "");
    return {
      text: clauses.map(({ text }) => text).join("\n"),
      values: clauses.flatMap(({ values }) => values),
    };
  }

  /**
   * Returns the LIMIT and OFFSET clauses. In SQLite, OFFSET requires a LIMIT, and -1 means no
   * limit.
   */
  private page(): SqlStatement[] {
    if (this.rowLimit === undefined && this.rowOffset === undefined) return [];
    // An offset of 40 without a limit gives "LIMIT ?" and "OFFSET ?" with the values -1 and 40.
    const limit = { text: "LIMIT ?", values: [this.rowLimit ?? -1] };
    return this.rowOffset === undefined
      ? [limit]
      : [limit, { text: "OFFSET ?", values: [this.rowOffset] }];
  }

  private addJoin(kind: string, table: string | SqlSource, alias: string, on: SqlStatement): this {
    const { text, values } = isSqlSource(table)
      ? inParentheses(table)
      : { text: table, values: [] };
    // The values of a joined subquery come before those of the ON condition, because its text does
    // too.
    this.joins.push({
      text: `${kind} ${text} ${alias} ON (${on.text})`,
      values: [...values, ...on.values],
    });
    return this;
  }
}

function inParentheses(source: SqlSource): SqlStatement {
  const { text, values } = source.toStatement();
  return { text: `(${text})`, values };
}

/**
 * Joins texts with commas and values in the same order. An empty list gives an empty text, which
 * clause() relies on to leave out ORDER BY.
 */
const listOf = (parts: readonly SqlStatement[]): SqlStatement => ({
  text: parts.map(({ text }) => text).join(", "),
  values: parts.flatMap(({ values }) => values),
});

/**
 * Without this check, a query with no groups would end up with a bare "GROUP BY".
 */
const clause = (words: string, { text, values }: SqlStatement): SqlStatement =>
  text === "" ? NOTHING : { text: `${words} ${text}`, values };
