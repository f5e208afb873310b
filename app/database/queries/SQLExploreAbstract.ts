import type { SqlStatement } from "../sql/SqlStatement";
import { SQL, type SqlFieldWrapper } from "./SQL";

/** Base of the queries behind the explore lists: their fields come from a wrapper of their own. */
export abstract class SQLExploreAbstract extends SQL {
  getFieldWrapper(): SqlFieldWrapper | undefined {
    return undefined;
  }

  override toSqlString(): SqlStatement {
    const sql = this.getSQL();
    return this.applyInjectors(this.getFieldWrapper()?.addFields(sql) ?? sql).toStatement();
  }
}
