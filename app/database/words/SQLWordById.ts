/*
 * Builds the query for a single word by its row ID.
 */
import { SQL } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import { WordSqlFieldWrapper } from "./WordSqlFieldWrapper";

export class SQLWordById extends SQL {
  constructor(private readonly id: number) {
    super();
  }

  override getSQL(): SelectBuilder {
    // Ignored words are found as well, and the result is empty if the ID doesn't exist.
    const query = this.createSQL()
      .from(TABLES.WORD, ALIAS.WORD.TABLE)
      .where(`${ALIAS.WORD.ID} = ?`, this.id)
      .limit(1);
    return new WordSqlFieldWrapper().addFields(query);
  }
}
