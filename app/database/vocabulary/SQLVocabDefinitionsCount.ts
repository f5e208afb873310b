/*
 * Builds a query that counts the words of a vocabulary, using the same quiz and learner filters as
 * the lists, so that only askable words are counted.
 */
import { SQL } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import { VocabCondition } from "./VocabCondition";
import { VocabPlayableDefinitionsConditions } from "./VocabPlayableDefinitionsConditions";

const { VOCAB } = ALIAS;

export class SQLVocabDefinitionsCount extends SQL {
  constructor(
    private readonly userId?: number,
    private readonly contentId?: number,
    private readonly captionId?: number,
    private readonly definitionId?: number,
    private readonly isAlreadyKnown = false,
  ) {
    super();
  }

  override getSQL(): SelectBuilder {
    const query = this.createSQL().from(TABLES.VOCAB, VOCAB.TABLE).field(`COUNT(${VOCAB.ID})`);
    new VocabPlayableDefinitionsConditions().addConditions(query);
    new VocabCondition(this.userId, this.isAlreadyKnown, this.contentId).addConditions(query);
    // These filters are optional, and an ID of 0 is treated like a missing one. With only user 7
    // and definition 12, the count covers that learner's rows of definition 12.
    if (this.captionId) query.where(`${VOCAB.CAPTION_ID} = ?`, this.captionId);
    if (this.definitionId) query.where(`${VOCAB.DEFINITION_ID} = ?`, this.definitionId);
    return query;
  }
}
