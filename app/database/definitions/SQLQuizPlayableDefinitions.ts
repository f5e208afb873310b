/*
 * Builds the query that picks, from the given definition ids, those that a quiz can use. The quiz
 * conditions come on top of the id filter, and no order is set.
 */
import { SQL } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import { DefinitionLinguisticsJoinWrapper } from "./DefinitionLinguisticsJoinWrapper";
import { DefinitionSqlFieldWrapper } from "./DefinitionSqlFieldWrapper";
import { EligibleQuizDefinitionsCondition } from "./EligibleQuizDefinitionsCondition";

export class SQLQuizPlayableDefinitions extends SQL {
  constructor(private readonly ids: readonly number[]) {
    super();
  }

  override getSQL(): SelectBuilder {
    const query = this.createSQL()
      .from(TABLES.DEFINITION, ALIAS.DEFINITION.TABLE)
      .where(`${ALIAS.DEFINITION.ID} IN (?)`, this.ids);
    new DefinitionLinguisticsJoinWrapper().addJoins(query);
    // Drops definitions that lack either example flag, so callers can't count on one row per id.
    new EligibleQuizDefinitionsCondition().addConditions(query);
    return new DefinitionSqlFieldWrapper().addFields(query);
  }
}
