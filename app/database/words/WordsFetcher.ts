/*
 * Reads words from the current database. Each method builds a query object, turns it into SQL text
 * and runs it: as a single row for an ID, as a list otherwise.
 */
import { CurrentDatabase } from "../CurrentDatabase";
import type { WordType } from "./WordType";
import { SQLCaptionsWords, SQLExamplesWords, SQLRandomWords, SQLWordById } from "./wordQueries";

export class WordsFetcher {
  fetchWordById(id: number): Promise<WordType | undefined> {
    return CurrentDatabase.getRow(new SQLWordById(id).toSqlString());
  }

  /**
   * Returns fewer than `limit` words if the table has fewer that aren't ignored.
   */
  fetchRandomWords(limit: number): Promise<WordType[]> {
    return CurrentDatabase.getList(new SQLRandomWords(limit).toSqlString());
  }

  fetchWordsByCaptionsIDs(captionsIDs: readonly number[]): Promise<WordType[]> {
    return CurrentDatabase.getList(new SQLCaptionsWords(captionsIDs).toSqlString());
  }

  fetchWordsByExamplesUUIDs(examplesUUIDs: readonly string[]): Promise<WordType[]> {
    return CurrentDatabase.getList(new SQLExamplesWords(examplesUUIDs).toSqlString());
  }
}
