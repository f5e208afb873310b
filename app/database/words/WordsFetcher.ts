import { CurrentDatabase } from "../CurrentDatabase";
import type { WordType } from "./WordType";
import { SQLCaptionsWords, SQLExamplesWords, SQLRandomWords, SQLWordById } from "./wordQueries";

export class WordsFetcher {
  fetchWordById(id: number): Promise<WordType | undefined> {
    return CurrentDatabase.getRow<WordType>(new SQLWordById(id).toSqlString());
  }

  fetchRandomWords(limit: number): Promise<WordType[]> {
    return CurrentDatabase.getList<WordType>(new SQLRandomWords(limit).toSqlString());
  }

  fetchWordsByCaptionsIDs(captionsIDs: readonly number[]): Promise<WordType[]> {
    return CurrentDatabase.getList<WordType>(new SQLCaptionsWords(captionsIDs).toSqlString());
  }

  fetchWordsByExamplesUUIDs(examplesUUIDs: readonly string[]): Promise<WordType[]> {
    return CurrentDatabase.getList<WordType>(new SQLExamplesWords(examplesUUIDs).toSqlString());
  }
}
