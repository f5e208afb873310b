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
  constructor(private readonly database = CurrentDatabase) {}

  /** In the database's order. */
  fetchDefinitionsByIDs(ids: readonly number[]): Promise<DefinitionType[]> {
    return this.database.getList(new SQLDefinition({}, { ids }).toSqlString());
  }

  /** In the order of the ids. */
  async fetchDefinitionsInOrder(ids: readonly number[]): Promise<DefinitionType[]> {
    const found = await this.fetchDefinitionsByIDs(ids);
    const byId = new Map(found.map((definition) => [definition.id, definition]));
    return ids.flatMap((id) => byId.get(id) ?? []);
  }

  fetchDefinitionsByWord(word: string): Promise<DefinitionType[]> {
    return this.database.getList(new SQLDefinitionsListByWord(word).toSqlString());
  }

  fetchRandom(count: number): Promise<DefinitionType[]> {
    return this.database.getList(new SQLRandomDefinitions(count).toSqlString());
  }

  /** Which may be said in its place. A word without any has a single empty one. */
  fetchAlternativeWords(definitionId: number): Promise<(string | null)[]> {
    return this.database.getColumn(
      new SQLAlternativeWordsForDefinition(definitionId).toSqlString(),
    );
  }

  fetchWordsBySound(pinyin: string): Promise<string[]> {
    return CurrentDatabase.getColumn(new SQLWordsBySound(pinyin).toSqlString());
  }
}
