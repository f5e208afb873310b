/*
 * Counts the word rows that belong to the given sets. The result is one total for all the sets
 * together, because the query doesn't group by set.
 */
import { SQL } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";

const { FLASHCARD_WORD } = ALIAS;

export class SQLFlashcardWordsCount extends SQL {
  constructor(private readonly flashcardIDs: readonly number[]) {
    super();
  }

  /**
   * Sets with 3 and 4 words give 7.
   */
  override getSQL(): SelectBuilder {
    return this.createSQL()
      .from(TABLES.FLASHCARD_WORD, FLASHCARD_WORD.TABLE)
      .field(`COUNT(${FLASHCARD_WORD.ID})`)
      .where(`${FLASHCARD_WORD.FLASHCARD_ID} IN (?)`, this.flashcardIDs);
  }
}
