/*
 * Builds the query for the definitions whose review is due at a given time, optionally for one
 * user. It starts from the fluency rows and attaches vocabulary and definition to them. Helper
 * classes then add further joins, conditions and the selected fields to the same builder, which
 * sorts the clauses itself.
 */
import { DefinitionLinguisticsJoinWrapper } from "../definitions/DefinitionLinguisticsJoinWrapper";
import { DefinitionSqlFieldWrapper } from "../definitions/DefinitionSqlFieldWrapper";
import { EligibleQuizDefinitionsCondition } from "../definitions/EligibleQuizDefinitionsCondition";
import { FluencyWithResultsCondition } from "../fluency/FluencyWithResultsCondition";
import { SQL } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import { VocabCondition } from "../vocabulary/VocabCondition";

const { DEFINITION, FLUENCY, VOCAB } = ALIAS;

export class SQLReadyForReviewDefinitions extends SQL {
  constructor(
    private readonly timestamp: number,
    private readonly userId?: number,
  ) {
    super();
  }

  override getSQL(): SelectBuilder {
    // The left joins by themselves keep a fluency row that has no vocabulary entry or definition;
    // only the conditions can remove it. With a timestamp of 100, due times of 1 and 100 match,
    // while 0, 101 and NULL don't. Grouping leaves one row for each definition, even if the joins
    // find several.
    const query = this.createSQL()
      .from(TABLES.FLUENCY, FLUENCY.TABLE)
      .left_join(TABLES.VOCAB, VOCAB.TABLE, `${FLUENCY.DEFINITION_ID} = ${VOCAB.DEFINITION_ID}`)
      .left_join(TABLES.DEFINITION, DEFINITION.TABLE, `${FLUENCY.DEFINITION_ID} = ${DEFINITION.ID}`)
      .where(`${FLUENCY.DEFINITION_ID} > 0`)
      .where(`${FLUENCY.DUE} > 0 AND ${FLUENCY.DUE} <= ?`, this.timestamp)
      .group(FLUENCY.DEFINITION_ID)
      .order(FLUENCY.DUE)
      .order(FLUENCY.DEFINITION_ID);
    new DefinitionLinguisticsJoinWrapper().addJoins(query);
    new FluencyWithResultsCondition().addConditions(query);
    new VocabCondition(this.userId).addConditions(query);
    new EligibleQuizDefinitionsCondition().addConditions(query);
    return new DefinitionSqlFieldWrapper().addFields(query);
  }
}
