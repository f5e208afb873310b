/*
 * Runs the vocabulary queries against a database and returns rows, definition IDs, counts or full
 * definitions. Each method builds a query object, turns it into SQL text and hands that to the
 * database method for the expected shape: list, row, column or single value. Full definitions take
 * two steps, first the sorted IDs and then the definitions for them.
 */
import { CurrentDatabase } from "../CurrentDatabase";
import { DefinitionsFetcher } from "../definitions/DefinitionsFetcher";
import type { DefinitionType } from "../definitions/DefinitionType";
import type { SQL } from "../queries/SQL";
import type { VocabType } from "./VocabType";
import {
  SQLVocabByDefinitionId,
  SQLVocabByIDs,
  SQLVocabDefinitionsCount,
  SQLVocabDefinitionsIDs,
  SQLVocabFromDate,
} from "./vocabQueries";

/**
 * Reads the learner's words. A content ID limits the result to words that were added from this
 * video or audio.
 */
export class VocabFetcher {
  constructor(private readonly database = CurrentDatabase) {}

  /**
   * Words that are known or were removed are left out, even if their IDs are in the list.
   */
  fetchByVocabIDs(userId: number, vocabIds: readonly number[]): Promise<VocabType[]> {
    return this.database.getList(new SQLVocabByIDs(userId, vocabIds).toSqlString());
  }

  fetchFromDate(userId: number, date: number): Promise<VocabType[]> {
    return this.database.getList(new SQLVocabFromDate(userId, date).toSqlString());
  }

  /**
   * Finds known and removed words as well, so a result doesn't mean that the word is in the
   * vocabulary. Check its flags for that.
   */
  fetchVocabByDefinition(userId: number, definitionId: number): Promise<VocabType | undefined> {
    const query = new SQLVocabByDefinitionId(userId, definitionId);
    return this.database.getRow(query.toSqlString());
  }

  fetchAlreadyKnownCount(userId: number): Promise<number> {
    return this.countOf(
      new SQLVocabDefinitionsCount(userId, undefined, undefined, undefined, true),
    );
  }

  fetchDefinitionIDs(userId: number, contentId?: number): Promise<number[]> {
    const query = new SQLVocabDefinitionsIDs(userId, contentId);
    return this.database.getColumn(query.toSqlString());
  }

  fetchDefinitionsCount(userId: number, contentId?: number): Promise<number> {
    return this.countOf(new SQLVocabDefinitionsCount(userId, contentId));
  }

  /**
   * Counts instead of loading the row. The answer is false for words that are known, removed or
   * can't be asked in a quiz, although `fetchVocabByDefinition` can still return a row for them.
   */
  async isDefinitionExistsInVocab(
    definitionId: number,
    userId: number,
    contentId?: number,
  ): Promise<boolean> {
    const query = new SQLVocabDefinitionsCount(userId, contentId, undefined, definitionId);
    return (await this.countOf(query)) > 0;
  }

  /**
   * Returns the words in the vocabulary, newest first. Set `most` if possible, because there are
   * thousands after some years.
   */
  loadVocab(userId: number, contentId?: number, most?: number): Promise<DefinitionType[]> {
    return this.load(new SQLVocabDefinitionsIDs(userId, contentId), most);
  }

  loadAlreadyKnown(userId: number, most?: number): Promise<DefinitionType[]> {
    return this.load(new SQLVocabDefinitionsIDs(userId, undefined, undefined, true), most);
  }

  private async load(words: SQLVocabDefinitionsIDs, most?: number): Promise<DefinitionType[]> {
    // The limit has to be injected before `toSqlString` builds the text. Only `undefined` means no
    // limit, so 0 is passed on as a limit.
    if (most !== undefined) words.injectSQL((query) => query.limit(most));
    const ids: number[] = await this.database.getColumn(words.toSqlString());
    // The IDs carry the sort order of the query, so the definitions must be fetched in the order
    // of this list.
    return new DefinitionsFetcher(this.database).fetchDefinitionsInOrder(ids);
  }

  private async countOf(query: SQL<{ count: number }>): Promise<number> {
    // A missing value counts as 0, so callers can compare the result without a check.
    return (await this.database.getValue(query.toSqlString())) ?? 0;
  }
}
