import { CurrentDatabase } from "../CurrentDatabase";
import { SQLRandomWords } from "./SQLRandomWords";
import { SQLCaptionsWords, SQLExamplesWords } from "./SQLSentenceWords";
import { SQLWordById } from "./SQLWordById";
import type { WordType } from "./WordType";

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
