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

  /** Returns the definitions in no particular order. */
  fetchDefinitionsByIDs(ids: readonly number[]): Promise<DefinitionType[]> {
    return this.database.getList(new SQLDefinition({}, { ids }).toSqlString());
  }

  /** Returns the definitions in the order of `ids`. */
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

  /**
   * Returns the words that speaking questions also accept for this definition, or `[null]` if there
   * are none.
   */
  fetchAlternativeWords(definitionId: number): Promise<(string | null)[]> {
    return this.database.getColumn(
      new SQLAlternativeWordsForDefinition(definitionId).toSqlString(),
    );
  }

  fetchWordsBySound(pinyin: string): Promise<string[]> {
    return CurrentDatabase.getColumn(new SQLWordsBySound(pinyin).toSqlString());
  }
}
