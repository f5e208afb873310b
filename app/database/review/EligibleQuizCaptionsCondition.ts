/*
 * Adds the condition to a caption query that keeps only captions with enough words for a quiz.
 */
import { ALIAS } from "../schema/ALIAS";
import type { SelectBuilder } from "../sql/SelectBuilder";

const { CAPTION } = ALIAS;
const MOST_WORDS_TOO_FEW = 2;

/** One word alone is no sentence to ask. */
export class EligibleQuizCaptionsCondition {
  addConditions(query: SelectBuilder): SelectBuilder {
    // With a word count of 1, the other column decides: 3 passes, 2 doesn't. The OR needs no outer
    // parentheses, because the builder adds them around each condition.
    return query.where(
      `${CAPTION.WORDS_COUNT} > 1 OR (${CAPTION.WORDS_COUNT} = 1 AND ${CAPTION.UNIQUE_WORDS} > ?)`,
      MOST_WORDS_TOO_FEW,
    );
  }
}
