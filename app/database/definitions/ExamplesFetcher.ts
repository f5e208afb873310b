/*
 * Reads example sentences and attaches their words. The examples of the given definitions are
 * loaded first, then the words of all of them in one further call, and the two are matched by the
 * example's uuid. A separate lookup goes the other way, from uuids to the definitions.
 */
import { groupBy } from "@/core/helpers/groupBy";
import { CurrentDatabase } from "../CurrentDatabase";
import { LabelledFields, SQL } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import { WordsFetcher } from "../words/WordsFetcher";
import type { ExampleType } from "./DefinitionType";

const { EXAMPLE } = ALIAS;

/**
 * `words` is left out because it is filled in after the query.
 */
const FIELDS: Record<keyof Omit<ExampleType, "words">, string> = {
  id: EXAMPLE.ID,
  uuid: EXAMPLE.UUID,
  order: EXAMPLE.ORDER,
  translation: EXAMPLE.TEXT,
  audioId: EXAMPLE.AUDIO_ID,
  definitionId: EXAMPLE.DEFINITION_ID,
};

export class ExampleSqlFieldWrapper extends LabelledFields {
  constructor() {
    super(FIELDS);
  }
}

export class SQLExamplesListByDefinitions extends SQL<ExampleType> {
  constructor(private readonly definitionIds: readonly number[]) {
    super();
  }

  /**
   * The sort is by position alone, so the examples of several definitions are mixed: two
   * definitions with positions 1 and 2 each give 1, 1, 2, 2. Use `definitionId` to separate them.
   */
  override getSQL(): SelectBuilder {
    const query = this.createSQL()
      .from(TABLES.EXAMPLE, EXAMPLE.TABLE)
      .where(`${EXAMPLE.DEFINITION_ID} IN (?)`, this.definitionIds)
      .order(EXAMPLE.ORDER);
    return (this.fieldWrapper ?? new ExampleSqlFieldWrapper()).addFields(query);
  }
}

class SQLDefinitionIdsOfExamples extends SQL<{ id: number }> {
  constructor(private readonly uuids: readonly string[]) {
    super();
  }

  override getSQL(): SelectBuilder {
    // Several examples can belong to one definition; `DISTINCT` returns its id once.
    return this.createSQL()
      .from(TABLES.EXAMPLE, EXAMPLE.TABLE)
      .field(`DISTINCT ${EXAMPLE.DEFINITION_ID}`, "id")
      .where(`${EXAMPLE.UUID} IN (?)`, this.uuids);
  }
}

/** Reads example sentences with their words. */
export class ExamplesFetcher {
  fetchExamplesForDefinition(definitionId: number): Promise<ExampleType[]> {
    return this.fetchExamplesForDefinitions([definitionId]);
  }

  async fetchExamplesForDefinitions(definitionIds: readonly number[]): Promise<ExampleType[]> {
    const query = new SQLExamplesListByDefinitions(definitionIds);
    const examples = await CurrentDatabase.getList(query.toSqlString());
    // One call for all examples avoids a query per sentence. It is made even if no examples were
    // found, then with an empty list.
    const words = await new WordsFetcher().fetchWordsByExamplesUUIDs(
      examples.map(({ uuid }) => uuid ?? ""),
    );
    // A word's `exampleId` holds the uuid of its sentence, not the numeric `id`, so the lookup
    // below must use the uuid.
    const byExample = groupBy(words, ({ exampleId }) => exampleId);
    // Sets `words` on the loaded objects themselves. A sentence without words gets an empty array,
    // so the property is present on each example returned.
    for (const example of examples) example.words = byExample.get(example.uuid) ?? [];
    return examples;
  }

  /**
   * The result can be shorter than `uuids` and has no set order, so it can't be matched to them by
   * position.
   */
  fetchDefinitionIds(uuids: readonly string[]): Promise<number[]> {
    return CurrentDatabase.getColumn(new SQLDefinitionIdsOfExamples(uuids).toSqlString());
  }
}
