import { DeleteBuilder } from "../sql/DeleteBuilder";
import type { SqlStatement } from "../sql/SqlStatement";

/** The base class of statements that delete rows. */
export abstract class SQLRemover {
  createSQL(): DeleteBuilder {
    return new DeleteBuilder();
  }

  abstract getDeleteSQL(): DeleteBuilder;

  toSqlString(): SqlStatement {
    return this.getDeleteSQL().toStatement();
  }
}
