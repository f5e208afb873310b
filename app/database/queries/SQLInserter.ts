import { InsertBuilder } from "../sql/InsertBuilder";
import type { SqlStatement } from "../sql/SqlStatement";

/** What an insert does when the row's key exists. */
export enum SQLInserterDuplicateBehavior {
  NONE = "SQLInserterDuplicateBehaviorNONE",
  IGNORE = "SQLInserterDuplicateBehaviorIGNORE",
  REPLACE = "SQLInserterDuplicateBehaviorREPLACE",
}

const LEADING_WORDS = {
  [SQLInserterDuplicateBehavior.NONE]: "INSERT",
  [SQLInserterDuplicateBehavior.IGNORE]: "INSERT OR IGNORE",
  [SQLInserterDuplicateBehavior.REPLACE]: "INSERT OR REPLACE",
};

/** Base of the queries that insert one row. */
export abstract class SQLInserter {
  createSQL(behavior = SQLInserterDuplicateBehavior.NONE): InsertBuilder {
    return new InsertBuilder(LEADING_WORDS[behavior] ?? "INSERT");
  }

  abstract getInsertSQL(): InsertBuilder;

  toSqlString(): SqlStatement {
    return this.getInsertSQL().toStatement();
  }
}
