/*
 * Builds the query that lists the sets which aren't official. The query itself names no columns:
 * they come from the wrapper that `getFieldWrapper` returns.
 */
import type { SqlFieldWrapper } from "../queries/SQL";
import { SQLExploreAbstract } from "../queries/SQLExploreAbstract";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import { FlashcardSqlFieldWrapper } from "./FlashcardSqlFieldWrapper";

const { FLASHCARD } = ALIAS;

/** The learner's own sets, by the time at which they were made. */
export class SQLUsersFlashcardsAll extends SQLExploreAbstract {
  /**
   * False puts the newest set first, true the oldest.
   */
  constructor(private readonly orderByCreatedAsc = false) {
    super();
  }

  override getFieldWrapper(): SqlFieldWrapper {
    return new FlashcardSqlFieldWrapper();
  }

  override getSQL(): SelectBuilder {
    return this.createSQL()
      .from(TABLES.FLASHCARD, FLASHCARD.TABLE)
      .where(`${FLASHCARD.IS_OFFICIAL} = 0`)
      .order(FLASHCARD.PUBLISHED, this.orderByCreatedAsc);
  }
}
