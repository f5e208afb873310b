/*
 * Builds the query that loads vocabulary rows of one learner by their row IDs.
 */
import { SQL } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import { VocabCondition } from "./VocabCondition";
import { VocabSqlFieldWrapper } from "./VocabSqlFieldWrapper";

export class SQLVocabByIDs extends SQL {
  constructor(
    private readonly userId: number,
    private readonly vocabIDs: readonly number[],
  ) {
    super();
  }

  override getSQL(): SelectBuilder {
    const query = this.createSQL()
      .from(TABLES.VOCAB, ALIAS.VOCAB.TABLE)
      .where(`${ALIAS.VOCAB.ID} IN (?)`, this.vocabIDs);
    // The known flag keeps its default of false here, so IDs of known or removed words give no row
    // and the result can be shorter than the list.
    new VocabCondition(this.userId).addConditions(query);
    return new VocabSqlFieldWrapper().addFields(query);
  }
}
