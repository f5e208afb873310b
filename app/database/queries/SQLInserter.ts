import { InsertBuilder } from "../sql/InsertBuilder";
import type { SqlStatement } from "../sql/SqlStatement";

/** What to do if a row with the same key exists. */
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

/** The base class of statements that insert one row. */
export abstract class SQLInserter {
  createSQL(behavior = SQLInserterDuplicateBehavior.NONE): InsertBuilder {
    return new InsertBuilder(LEADING_WORDS[behavior] ?? "INSERT");
  }

  abstract getInsertSQL(): InsertBuilder;

  toSqlString(): SqlStatement {
    return this.getInsertSQL().toStatement();
  }
}
