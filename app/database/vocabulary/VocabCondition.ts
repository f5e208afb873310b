import { ALIAS } from "../schema/ALIAS";
import type { SelectBuilder } from "../sql/SelectBuilder";

const { VOCAB } = ALIAS;

/** The learner's known words, or the words of the vocabulary; without an id of any learner. */
export class VocabCondition {
  constructor(
    private readonly userId?: number,
    private readonly isAlreadyKnown = false,
    private readonly contentId?: number,
  ) {}

  addConditions(query: SelectBuilder): SelectBuilder {
    if (this.userId) query.where(`${VOCAB.USER_ID} = ?`, this.userId);
    if (this.isAlreadyKnown) query.where(`${VOCAB.ALREADY_KNOWN} = 1`);
    else query.where(`${VOCAB.ALREADY_KNOWN} = 0 AND ${VOCAB.VISIBLE} = 1`);
    if (this.contentId) query.where(`${VOCAB.CONTENT_ID} = ?`, this.contentId);
    return query;
  }
}
