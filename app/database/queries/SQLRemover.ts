import { DeleteBuilder } from "../sql/DeleteBuilder";
import type { SqlStatement } from "../sql/SqlStatement";

/** Base of the queries that delete. */
export abstract class SQLRemover {
  createSQL(): DeleteBuilder {
    return new DeleteBuilder();
  }

  abstract getDeleteSQL(): DeleteBuilder;

  toSqlString(): SqlStatement {
    return this.getDeleteSQL().toStatement();
  }
}
