import type { SqlResult, SqlRow, SqlValue } from "@/platform/sqlite/types";
import type { Database } from "./Database";
import { DatabaseFactory } from "./DatabaseFactory";
import type { SqlStatement } from "./sql/SqlStatement";

/** A text with its values, or what a query rendered. */
type Call = [statement: SqlStatement] | [text: string, values?: readonly SqlValue[]];

const partsOf = ([statement, values]: Call): [string, readonly SqlValue[]] =>
  typeof statement === "string" ? [statement, values ?? []] : [statement.text, statement.values];

/** Every statement goes to the file of the language pair that is current at that moment. */
export class CurrentDatabase {
  static get(): Promise<Database> {
    return DatabaseFactory.getCurrentDatabase();
  }

  static async execute(...call: Call): Promise<SqlResult> {
    return (await CurrentDatabase.get()).execute(...partsOf(call));
  }

  static async getList<Row = SqlRow>(...call: Call): Promise<Row[]> {
    return (await CurrentDatabase.get()).getList<Row>(...partsOf(call));
  }

  static async getRow<Row = SqlRow>(...call: Call): Promise<Row | undefined> {
    return (await CurrentDatabase.get()).getRow<Row>(...partsOf(call));
  }

  static async getValue<Value = SqlRow[string]>(...call: Call): Promise<Value | undefined> {
    return (await CurrentDatabase.get()).getValue<Value>(...partsOf(call));
  }

  static async getColumn<Value = SqlRow[string]>(...call: Call): Promise<Value[]> {
    return (await CurrentDatabase.get()).getColumn<Value>(...partsOf(call));
  }
}
