/*
 * Restricts a vocabulary query to words that quizzes can ask for, by joining their definitions and
 * adding the quiz conditions.
 */
import { EligibleQuizDefinitionsCondition } from "../definitions/EligibleQuizDefinitionsCondition";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";

const { DEFINITION, VOCAB } = ALIAS;

/** A word that can't be asked doesn't count as vocabulary. */
export class VocabPlayableDefinitionsConditions {
  addConditions(query: SelectBuilder): SelectBuilder {
    // The join comes with the conditions, so a caller must not join the definition table under
    // this alias again.
    query.join(TABLES.DEFINITION, DEFINITION.TABLE, `${DEFINITION.ID} = ${VOCAB.DEFINITION_ID}`);
    return new EligibleQuizDefinitionsCondition().addConditions(query);
  }
}
