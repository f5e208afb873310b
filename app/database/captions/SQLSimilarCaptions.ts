/*
 * Selects captions by the hash of their sentence. Nothing leaves out the caption that the hash was
 * taken from, so callers may get it back among the results.
 */
import { SQL } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import { CaptionSqlFieldWrapper } from "./CaptionSqlFieldWrapper";

/** The captions with the same sentence. */
export class SQLSimilarCaptions extends SQL {
  constructor(private readonly hash: string | null) {
    super();
  }

  override getSQL(): SelectBuilder {
    const query = this.createSQL()
      .from(TABLES.CAPTION, ALIAS.CAPTION.TABLE)
      .where(`${ALIAS.CAPTION.HASH} = ?`, this.hash);
    return new CaptionSqlFieldWrapper().addFields(query);
  }
}
