/*
 * Builds the query for the captions whose review is due at a given time. It starts from the
 * fluency rows and joins the caption of each. Two condition classes and the field wrapper then
 * complete the same builder, which puts the clauses in order itself.
 */
import { CaptionSqlFieldWrapper } from "../captions/CaptionSqlFieldWrapper";
import { FluencyWithResultsCondition } from "../fluency/FluencyWithResultsCondition";
import { SQL } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import { EligibleQuizCaptionsCondition } from "./EligibleQuizCaptionsCondition";

const { CAPTION, FLUENCY } = ALIAS;

/** Each sentence once, however many captions have it. */
export class SQLReadyForReviewCaptions extends SQL {
  constructor(private readonly timestamp: number) {
    super();
  }

  override getSQL(): SelectBuilder {
    // The IS NULL test is needed because NULL <> 1 isn't true in SQL, so rows without a mark would
    // drop out. A NULL due time fails its comparison, so such a row doesn't count as due.
    const query = this.createSQL()
      .from(TABLES.FLUENCY, FLUENCY.TABLE)
      .join(TABLES.CAPTION, CAPTION.TABLE, `${FLUENCY.CAPTION_ID} = ${CAPTION.ID}`)
      .where(`${FLUENCY.ALREADY_KNOWN} IS NULL OR ${FLUENCY.ALREADY_KNOWN} <> 1`)
      .where(`${FLUENCY.DUE} <= ?`, this.timestamp)
      .group(CAPTION.HASH)
      .order(FLUENCY.DUE)
      .order(FLUENCY.CAPTION_ID);
    new FluencyWithResultsCondition().addConditions(query);
    new EligibleQuizCaptionsCondition().addConditions(query);
    return new CaptionSqlFieldWrapper().addFields(query);
  }
}
