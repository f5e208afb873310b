/*
 * Builds the query for the one video or audio that a caption belongs to, going from the caption's
 * row to its content through a join.
 */
import { SQL } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import { ContentSqlFieldWrapper } from "./ContentSqlFieldWrapper";

const { CAPTION, CONTENT } = ALIAS;

export class SQLContentByCaption extends SQL {
  constructor(private readonly captionId: number) {
    super();
  }

  override getSQL(): SelectBuilder {
    const query = this.createSQL()
      .from(TABLES.CONTENT, CONTENT.TABLE)
      .join(TABLES.CAPTION, CAPTION.TABLE, `${CONTENT.ID} = ${CAPTION.CONTENT_ID}`)
      .where(`${CAPTION.ID} = ?`, this.captionId)
      .limit(1);
    // A field wrapper already set on the query takes precedence over the full set of content
    // fields.
    return (this.fieldWrapper ?? new ContentSqlFieldWrapper()).addFields(query);
  }
}
