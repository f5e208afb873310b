import type { SqlValue } from "@/platform/sqlite/types";

/** A statement's text with "?" in place of every value, and the values in their order. */
export interface SqlStatement {
  text: string;
  values: readonly SqlValue[];
}

/** A statement that reads. It carries the type of its rows, for the types alone. */
export interface SqlQuery<Row> extends SqlStatement {
  readonly rows?: readonly Row[];
}

/** What renders to a statement: a builder, or a query over one. */
export interface SqlSource {
  toStatement(): SqlStatement;
}

export const isSqlSource = (value: unknown): value is SqlSource =>
  typeof value === "object" && value !== null && "toStatement" in value;
