import type { SqlResult, SqlRow, SqlValue } from "@/platform/sqlite/types";
import type { Database } from "./Database";
import type { SqlQuery, SqlStatement } from "./sql/SqlStatement";

/**
 * SQL text with its values. It doesn't define the type of the rows, so the caller has to name it.
 */
type TextCall = [text: string, values?: readonly SqlValue[]];
type Call<Row> = [query: SqlQuery<Row>] | TextCall;

const partsOf = ([query, values]: [SqlStatement | string, (readonly SqlValue[])?]) =>
  typeof query === "string"
    ? ([query, values ?? []] as const)
    : ([query.text, query.values] as const);

/**
 * Runs statements in a database. `get` is called for each statement, so the database can change.
 */
export class DatabaseAccess {
  constructor(readonly get: () => Promise<Database>) {}

  async execute(
    ...call: [statement: SqlStatement] | [text: string, values?: readonly SqlValue[]]
  ): Promise<SqlResult> {
    return (await this.get()).execute(...partsOf(call));
  }

  async getList<Row = SqlRow>(...call: Call<Row>): Promise<Row[]> {
    return (await this.get()).getList<Row>(...partsOf(call));
  }

  async getRow<Row = SqlRow>(...call: Call<Row>): Promise<Row | undefined> {
    return (await this.get()).getRow<Row>(...partsOf(call));
  }

  /** Returns the value in the first column of the first row. */
  getValue<Row>(query: SqlQuery<Row>): Promise<Row[keyof Row] | undefined>;
  getValue<Value = SqlRow[string]>(...call: TextCall): Promise<Value | undefined>;
  async getValue(...call: Call<unknown>): Promise<unknown> {
    return (await this.get()).getValue(...partsOf(call));
  }

  getColumn<Row>(query: SqlQuery<Row>): Promise<Row[keyof Row][]>;
  getColumn<Value = SqlRow[string]>(...call: TextCall): Promise<Value[]>;
  async getColumn(...call: Call<unknown>): Promise<unknown[]> {
    return (await this.get()).getColumn(...partsOf(call));
  }
}
