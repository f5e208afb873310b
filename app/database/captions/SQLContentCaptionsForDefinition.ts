/*
 * Selects the captions of one content that have a word with a given definition, by joining
 * captions to their words.
 */
import { SQL } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import { CaptionSqlFieldWrapper } from "./CaptionSqlFieldWrapper";

const { CAPTION, WORD } = ALIAS;

export class SQLContentCaptionsForDefinition extends SQL {
  constructor(
    private readonly contentId: number,
    private readonly definitionId: number,
  ) {
    super();
  }

  override getSQL(): SelectBuilder {
    // The join yields a row per matching word, so without `distinct` a caption that uses the
    // definition twice would appear twice.
    const query = this.createSQL()
      .distinct()
      .from(TABLES.CAPTION, CAPTION.TABLE)
      .left_join(TABLES.WORD, WORD.TABLE, `${WORD.CAPTION_ID} = ${CAPTION.ID}`)
      .where(`${CAPTION.CONTENT_ID} = ?`, this.contentId)
      .where(`${WORD.DEFINITION_ID} = ?`, this.definitionId);
    return new CaptionSqlFieldWrapper().addFields(query);
  }
}
