import { CurrentDatabase } from "../CurrentDatabase";
import type { DefinitionType } from "./DefinitionType";
import { SQLDefinition, SQLDefinitionsListByWord, SQLRandomDefinitions } from "./definitionQueries";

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
}
