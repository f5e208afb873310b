/*
 * Builds the query for a random sample of words that aren't ignored.
 */
import { SQL } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import { WordSqlFieldWrapper } from "./WordSqlFieldWrapper";

export class SQLRandomWords extends SQL {
  constructor(private readonly count: number) {
    super();
  }

  override getSQL(): SelectBuilder {
    // SQLite shuffles all matching rows before the limit applies, so the cost grows with the
    // table. A smaller table gives fewer words than requested.
    const query = this.createSQL()
      .from(TABLES.WORD, ALIAS.WORD.TABLE)
      .where(`${ALIAS.WORD.IS_IGNORED} = 0`)
      .order("RANDOM()")
      .limit(this.count);
    return new WordSqlFieldWrapper().addFields(query);
  }
}
