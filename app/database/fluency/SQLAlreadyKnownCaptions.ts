/*
 * Selects captions by the date of their "known" mark, in the server's format. The date is
 * inclusive, and captions without such a date are left out, because a comparison with NULL isn't
 * true.
 */
import { SQL } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import { FluencySqlFieldWrapper } from "./FluencySqlFieldWrapper";

const { FLUENCY } = ALIAS;

/** Captions marked as known since then. */
export class SQLAlreadyKnownCaptions extends SQL {
  constructor(private readonly date: number) {
    super();
  }

  override getSQL(): SelectBuilder {
    const query = this.createSQL()
      .from(TABLES.FLUENCY, FLUENCY.TABLE)
      .where(`${FLUENCY.ALREADY_KNOWN_DATE} >= ? AND ${FLUENCY.CAPTION_ID} IS NOT NULL`, this.date);
    return new FluencySqlFieldWrapper().addFieldsToSync(query);
  }
}
