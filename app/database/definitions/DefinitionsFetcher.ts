import { CurrentDatabase } from "../CurrentDatabase";
import type { DefinitionType } from "./DefinitionType";
import {
  SQLAlternativeWordsForDefinition,
  SQLDefinition,
  SQLDefinitionsListByWord,
  SQLRandomDefinitions,
  SQLWordsBySound,
} from "./definitionQueries";

/** Reads the dictionary. */
export class DefinitionsFetcher {
  /** In the database's order. */
  fetchDefinitionsByIDs(ids: readonly number[]): Promise<DefinitionType[]> {
    return CurrentDatabase.getList(new SQLDefinition({}, { ids }).toSqlString());
  }

  fetchDefinitionsByWord(word: string): Promise<DefinitionType[]> {
    return CurrentDatabase.getList(new SQLDefinitionsListByWord(word).toSqlString());
  }

  fetchRandom(count: number): Promise<DefinitionType[]> {
    return CurrentDatabase.getList(new SQLRandomDefinitions(count).toSqlString());
  }

  /** Which may be said in its place. A word without any has a single empty one. */
  fetchAlternativeWords(definitionId: number): Promise<(string | null)[]> {
    return CurrentDatabase.getColumn(
      new SQLAlternativeWordsForDefinition(definitionId).toSqlString(),
    );
  }

  fetchWordsBySound(pinyin: string): Promise<string[]> {
    return CurrentDatabase.getColumn(new SQLWordsBySound(pinyin).toSqlString());
  }
}
