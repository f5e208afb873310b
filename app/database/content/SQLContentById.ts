/*
 * Builds the query for a single video or audio by its id, which gives no row if the id is unknown.
 */
import { SQL } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import { ContentSqlFieldWrapper } from "./ContentSqlFieldWrapper";

const { CONTENT } = ALIAS;

export class SQLContentById extends SQL {
  constructor(private readonly contentId: number) {
    super();
  }

  override getSQL(): SelectBuilder {
    const query = this.createSQL()
      .from(TABLES.CONTENT, CONTENT.TABLE)
      .where(`${CONTENT.ID} = ?`, this.contentId)
      .limit(1);
    // The content fields are only the default; a wrapper set on the query replaces them.
    return (this.fieldWrapper ?? new ContentSqlFieldWrapper()).addFields(query);
  }
}
