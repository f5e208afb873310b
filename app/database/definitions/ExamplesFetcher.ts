import { groupBy } from "@/core/helpers/groupBy";
import { CurrentDatabase } from "../CurrentDatabase";
import { WordsFetcher } from "../words/WordsFetcher";
import type { ExampleType } from "./ExampleType";
import { SQLExamplesListByDefinitions } from "./SQLExamplesListByDefinitions";

/** Reads example sentences with their words. */
export class ExamplesFetcher {
  fetchExamplesForDefinition(definitionId: number): Promise<ExampleType[]> {
    return this.fetchExamplesForDefinitions([definitionId]);
  }

  async fetchExamplesForDefinitions(definitionIds: readonly number[]): Promise<ExampleType[]> {
    const query = new SQLExamplesListByDefinitions(definitionIds);
    const examples = await CurrentDatabase.getList<ExampleType>(query.toSqlString());
    const words = await new WordsFetcher().fetchWordsByExamplesUUIDs(
      examples.map(({ uuid }) => uuid ?? ""),
    );
    const byExample = groupBy(words, ({ exampleId }) => exampleId);
    for (const example of examples) example.words = byExample.get(example.uuid) ?? [];
    return examples;
  }
}
