/*
 * Selects answers from a date on, inclusive, in the server's format. Rows that have both a
 * definition and a caption are left out, so the type "unknown" doesn't occur in the result.
 */
import { SQL } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import { FluencySqlFieldWrapper } from "./FluencySqlFieldWrapper";

const { FLUENCY } = ALIAS;

/** What was answered since then. */
export class SQLFluencyFromDate extends SQL {
  constructor(private readonly date: number) {
    super();
  }

  override getSQL(): SelectBuilder {
    const query = this.createSQL()
      .from(TABLES.FLUENCY, FLUENCY.TABLE)
      .where(`${FLUENCY.LAST_ANSWER} >= ?`, this.date)
      .where(`${FLUENCY.ALREADY_KNOWN} <> 1`)
      .where(`${FLUENCY.DEFINITION_ID} IS NULL OR ${FLUENCY.CAPTION_ID} IS NULL`);
    return new FluencySqlFieldWrapper().addFieldsToSync(query);
  }
}
