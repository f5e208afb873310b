/*
 * Builds the query for a learner's row of one definition.
 */
import { SQL } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import { VocabSqlFieldWrapper } from "./VocabSqlFieldWrapper";

const { VOCAB } = ALIAS;

export class SQLVocabByDefinitionId extends SQL {
  constructor(
    private readonly userId: number,
    private readonly definitionId: number,
  ) {
    super();
  }

  override getSQL(): SelectBuilder {
    // There is no condition on the known or visible flags, so words that are known or were removed
    // are found too. Without a sort order, duplicates give an arbitrary row.
    const query = this.createSQL()
      .from(TABLES.VOCAB, VOCAB.TABLE)
      .where(`${VOCAB.DEFINITION_ID} = ?`, this.definitionId)
      .where(`${VOCAB.USER_ID} = ?`, this.userId)
      .limit(1);
    return new VocabSqlFieldWrapper().addFields(query);
  }
}
