/*
 * Builds the query for the definitions in some flashcard sets. It starts at the table that links
 * sets to definitions, because the date and the position used for sorting belong to that link, and
 * then adds the linguistic joins and the columns.
 */
import { SQL } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import { DefinitionLinguisticsJoinWrapper } from "./DefinitionLinguisticsJoinWrapper";
import { DefinitionSqlFieldWrapper } from "./DefinitionSqlFieldWrapper";

const { DEFINITION, FLASHCARD_WORD } = ALIAS;

/** All definitions of some sets, the latest added first. */
export class SQLFlashcardDefinitions extends SQL {
  constructor(private readonly flashcardIDs: readonly number[]) {
    super();
  }

  override getSQL(): SelectBuilder {
    // Nothing groups the rows, so a definition that is in two of the sets comes back twice.
    const query = this.createSQL()
      .from(TABLES.FLASHCARD_WORD, FLASHCARD_WORD.TABLE)
      .join(
        TABLES.DEFINITION,
        DEFINITION.TABLE,
        `${DEFINITION.ID} = ${FLASHCARD_WORD.DEFINITION_ID}`,
      )
      .where(`${FLASHCARD_WORD.FLASHCARD_ID} IN (?)`, this.flashcardIDs)
      .order(FLASHCARD_WORD.DATE_ADDED, false)
      .order(FLASHCARD_WORD.ORDER);
    new DefinitionLinguisticsJoinWrapper().addJoins(query);
    return new DefinitionSqlFieldWrapper().addFields(query);
  }
}
