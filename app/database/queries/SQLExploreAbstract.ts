import type { SqlQuery } from "../sql/SqlStatement";
import { SQL, type SqlFieldWrapper } from "./SQL";

/** Base of the queries behind the explore lists: their fields come from a wrapper of their own. */
// biome-ignore lint/suspicious/noExplicitAny: queries that don't say it yet
export abstract class SQLExploreAbstract<Row = any> extends SQL<Row> {
  getFieldWrapper(): SqlFieldWrapper | undefined {
    return undefined;
  }

  override toSqlString(): SqlQuery<Row> {
    const sql = this.getSQL();
    return this.applyInjectors(this.getFieldWrapper()?.addFields(sql) ?? sql).toStatement();
  }
}
