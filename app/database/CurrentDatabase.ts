import type { SqlResult, SqlRow, SqlValue } from "@/platform/sqlite/types";
import type { Database } from "./Database";
import { DatabaseFactory } from "./DatabaseFactory";
import type { SqlQuery, SqlStatement } from "./sql/SqlStatement";

/** What a query rendered, or a text with its values, whose caller says what comes back. */
type Call<Row> = [query: SqlQuery<Row>] | [text: string, values?: readonly SqlValue[]];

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

  static async getRow<Row = SqlRow>(...call: Call<Row>): Promise<Row | undefined> {
    return (await CurrentDatabase.get()).getRow<Row>(...partsOf(call));
  }

  static async getValue<Value = SqlRow[string]>(
    ...call: Call<unknown>
  ): Promise<Value | undefined> {
    return (await CurrentDatabase.get()).getValue<Value>(...partsOf(call));
  }

  static async getColumn<Value = SqlRow[string]>(...call: Call<unknown>): Promise<Value[]> {
    return (await CurrentDatabase.get()).getColumn<Value>(...partsOf(call));
  }
}
