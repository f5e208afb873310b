/*
 * Loads the definitions of one flashcard set by wrapping its id in a list, building the query for
 * sets and running the SQL text on the current database.
 */
import { CurrentDatabase } from "../CurrentDatabase";
import type { DefinitionType } from "./DefinitionType";
import { SQLFlashcardDefinitions } from "./SQLFlashcardDefinitions";

export class FlashcardItemsFetcher {
  /** Of the service's sets and the learner's alike. */
  loadOfficialItems(flashcardId: number): Promise<DefinitionType[]> {
    const query = new SQLFlashcardDefinitions([flashcardId]);
    return CurrentDatabase.getList<DefinitionType>(query.toSqlString());
  }
}
