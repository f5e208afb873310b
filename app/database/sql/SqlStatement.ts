import type { SqlValue } from "@/platform/sqlite/types";

/** A statement's text with "?" in place of every value, and the values in their order. */
export interface SqlStatement {
  text: string;
  values: readonly SqlValue[];
}

/**
 * A statement that returns rows. `rows` is never set: it only tells TypeScript the type of the
 * rows.
 */
export interface SqlQuery<Row> extends SqlStatement {
  readonly rows?: readonly Row[];
}

/** Builds a statement, which can also be used as a subquery. */
export interface SqlSource {
  toStatement(): SqlStatement;
}

export const isSqlSource = (value: unknown): value is SqlSource =>
  typeof value === "object" && value !== null && "toStatement" in value;
