/*
 * Builds the query for the word entries of one or more flashcard sets, labelled as
 * FlashcardWordType.
 */
import { SQL } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import { FlashcardWordSqlFieldWrapper } from "./FlashcardWordSqlFieldWrapper";

const { FLASHCARD_WORD } = ALIAS;

/** In the order of the set; the newest first among words of one place. */
export class SQLFlashcardWords extends SQL {
  constructor(private readonly flashcardIDs: readonly number[]) {
    super();
  }

  /**
   * Rows aren't sorted by set, so the words of several sets can come interleaved. Callers have to
   * separate them by flashcard_id, as FlashcardsFetcher does.
   */
  override getSQL(): SelectBuilder {
    const query = this.createSQL()
      .from(TABLES.FLASHCARD_WORD, FLASHCARD_WORD.TABLE)
      .where(`${FLASHCARD_WORD.FLASHCARD_ID} IN (?)`, this.flashcardIDs)
      .order(FLASHCARD_WORD.ORDER)
      .order(FLASHCARD_WORD.DATE_ADDED, false);
    return new FlashcardWordSqlFieldWrapper().addFields(query);
  }
}
