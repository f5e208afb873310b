import { ALIAS } from "../schema/ALIAS";
import type { SelectBuilder } from "../sql/SelectBuilder";

const { DEFINITION } = ALIAS;

/** Without example sentences a definition can't be asked. */
export class EligibleQuizDefinitionsCondition {
  addConditions(query: SelectBuilder): SelectBuilder {
    return query.where(`${DEFINITION.USE_EXAMPLES} = 1`).where(`${DEFINITION.HAS_EXAMPLES} = 1`);
  }
}
