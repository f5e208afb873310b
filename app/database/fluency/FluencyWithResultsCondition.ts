/*
 * Limits a fluency query to rows where either counter is above zero. A NULL counter doesn't pass.
 */
import { ALIAS } from "../schema/ALIAS";
import type { SelectBuilder } from "../sql/SelectBuilder";

const { FLUENCY } = ALIAS;

/** At least one right answer. */
export class FluencyWithResultsCondition {
  addConditions(query: SelectBuilder): SelectBuilder {
    return query.where(`${FLUENCY.L1_CORRECT} > 0 OR ${FLUENCY.L2_CORRECT} > 0`);
  }
}
