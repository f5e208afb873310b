import { InsertBuilder } from "../sql/InsertBuilder";
import type { SqlStatement } from "../sql/SqlStatement";
import { SQLInserterDuplicateBehavior } from "./SQLInserterDuplicateBehavior";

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
