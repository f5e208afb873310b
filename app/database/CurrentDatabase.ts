import type { SqlResult, SqlRow, SqlValue } from "@/platform/sqlite/types";
import type { Database } from "./Database";
import { DatabaseFactory } from "./DatabaseFactory";
import type { SqlQuery, SqlStatement } from "./sql/SqlStatement";

/** A text with its values: whoever wrote it says what comes back. */
type TextCall = [text: string, values?: readonly SqlValue[]];
type Call<Row> = [query: SqlQuery<Row>] | TextCall;

const partsOf = ([query, values]: [SqlStatement | string, (readonly SqlValue[])?]) =>
  typeof query === "string"
    ? ([query, values ?? []] as const)
    : ([query.text, query.values] as const);

/** Every statement goes to the file of the language pair that is current at that moment. */
export class CurrentDatabase {
  static get(): Promise<Database> {
    return DatabaseFactory.getCurrentDatabase();
  }

  static async execute(
    ...call: [statement: SqlStatement] | [text: string, values?: readonly SqlValue[]]
  ): Promise<SqlResult> {
    return (await CurrentDatabase.get()).execute(...partsOf(call));
  }

  static async getList<Row = SqlRow>(...call: Call<Row>): Promise<Row[]> {
    return (await CurrentDatabase.get()).getList<Row>(...partsOf(call));
  }

  /** For a list so long that reading it takes a moment: it is only read again after a write. */
  static async getLongList<Row>(query: SqlQuery<Row>): Promise<Row[]> {
    return (await CurrentDatabase.get()).getLongList<Row>(query.text, query.values);
  }

  static async getRow<Row = SqlRow>(...call: Call<Row>): Promise<Row | undefined> {
    return (await CurrentDatabase.get()).getRow<Row>(...partsOf(call));
  }

  /** Of the first row and its only column. */
  static getValue<Row>(query: SqlQuery<Row>): Promise<Row[keyof Row] | undefined>;
  static getValue<Value = SqlRow[string]>(...call: TextCall): Promise<Value | undefined>;
  static async getValue(...call: Call<unknown>): Promise<unknown> {
    return (await CurrentDatabase.get()).getValue(...partsOf(call));
  }

  static getColumn<Row>(query: SqlQuery<Row>): Promise<Row[keyof Row][]>;
  static getColumn<Value = SqlRow[string]>(...call: TextCall): Promise<Value[]>;
  static async getColumn(...call: Call<unknown>): Promise<unknown[]> {
    return (await CurrentDatabase.get()).getColumn(...partsOf(call));
  }
}
