/*
 * Builds one query that reads full definitions for the words of a vocabulary. It starts from the
 * vocabulary table, and helper classes then add the joins, the filters and the selected fields to
 * the same builder.
 */
import { DefinitionLinguisticsJoinWrapper } from "../definitions/DefinitionLinguisticsJoinWrapper";
import { DefinitionSqlFieldWrapper } from "../definitions/DefinitionSqlFieldWrapper";
import { SQL } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import { VocabCondition } from "./VocabCondition";
import { VocabPlayableDefinitionsConditions } from "./VocabPlayableDefinitionsConditions";

const { VOCAB } = ALIAS;

/** The latest added first. */
export class SQLVocabDefinitions extends SQL {
  constructor(
    private readonly userId?: number,
    private readonly contentId?: number,
    private readonly isAlreadyKnown = false,
  ) {
    super();
  }

  override getSQL(): SelectBuilder {
    // Words with the same date are sorted by row ID, which keeps their order fixed between runs.
    const query = this.createSQL()
      .from(TABLES.VOCAB, VOCAB.TABLE)
      .order(VOCAB.ADD_DATE, false)
      .order(VOCAB.ID);
    new VocabPlayableDefinitionsConditions().addConditions(query);
    // Mind the argument order: the known flag comes before the content ID here, but after it in
    // this constructor.
    new VocabCondition(this.userId, this.isAlreadyKnown, this.contentId).addConditions(query);
    new DefinitionLinguisticsJoinWrapper().addJoins(query);
    return new DefinitionSqlFieldWrapper().addFields(query);
  }
}
