import { type Infer, read } from "@/api/responseReaders";
import { ExamplesFetcher } from "@/database/definitions/ExamplesFetcher";
import { TABLES } from "@/database/schema/TABLES";
import { readWord, type WordSaver } from "@/database/words/WordSaver";
import type { DatabaseInsertHelper } from "@/database/writing/DatabaseInsertHelper";
import type { DatabaseRemoveHelper } from "@/database/writing/DatabaseRemoveHelper";
import type { UpdatedExamplesResponse } from "./ExamplesSyncUnit";

/** An example sentence. Its ID is stored in the `uuid` column. */
const readExample = read.record(
  { id: read.text },
  { examples_eng: read.plain, audio: read.number, words: read.list(readWord) },
);
export type ServerExample = Infer<typeof readExample>;

/** Example sentences by definition ID. */
export const readExamples = read.table(read.list(readExample));
export type ExamplesByDefinition = Infer<typeof readExamples>;

export class ExamplesSaver {
  /**
   * Deletes the changed examples, and all other examples of the same definitions: examples are only
   * downloaded again for definitions that have none.
   */
  async refreshFromServer(
    removeHelper: DatabaseRemoveHelper,
    { data = [] }: UpdatedExamplesResponse,
  ): Promise<void> {
    const definitions = await new ExamplesFetcher().fetchDefinitionIds(data);
    await removeHelper.removeWithFieldData(TABLES.EXAMPLE, "definition", definitions);
    await removeHelper.removeWithFieldData(TABLES.WORD, "example", data);
  }

  async saveFromServer(
    examples: ExamplesByDefinition,
    insertHelper: DatabaseInsertHelper,
    wordSaver?: WordSaver,
  ): Promise<void> {
    const rows = Object.entries(examples).flatMap(([definition, list]) =>
      list.map(({ id, examples_eng, audio }) => [id, Number(definition), examples_eng, audio, 0]),
    );
    const columns = ["uuid", "definition", "engtext", "audio", "ordering"];
    await insertHelper.insertFields(TABLES.EXAMPLE, columns, rows);
    await wordSaver?.saveForExamples(Object.values(examples).flat());
  }
}
