import { groupBy } from "@/core/helpers/groupBy";
import { attempt } from "@/core/logging/attempt";
import type { DefinitionType } from "@/database/definitions/DefinitionType";
import { ExamplesFetcher } from "@/database/definitions/ExamplesFetcher";
import { forOpenRows } from "@/database/learnerAndPair";
import { WordSaver } from "@/database/words/WordSaver";
import { type ExamplesByDefinition, ExamplesSaver } from "@/sync/dictionary/ExamplesSaver";
import { inTransaction } from "@/sync/inTransaction";
import { DefinitionPreviewCaptionsLoader } from "./DefinitionPreviewCaptionsLoader";
import { ExampleDownloader } from "./ExampleDownloader";

/** Adds example sentences to definitions. Downloads the sentences that aren't on the device yet. */
export class DefinitionLoader {
  private readonly fetcher = new ExamplesFetcher();
  private readonly downloader = new ExampleDownloader();

  /** Changes and returns the given object. */
  async loadDefinition(definition: DefinitionType, withCaptions = false): Promise<DefinitionType> {
    const { id } = definition;
    definition.examples = await this.fetcher.fetchExamplesForDefinition(id);
    const isComplete = definition.examples.every(({ words }) => words?.length);
    if (definition.examples.length === 0 || !isComplete) {
      await saveExamples(async () => ({ [id]: await this.downloader.downloadExamples(id) }));
      definition.examples = await this.fetcher.fetchExamplesForDefinition(id);
    }
    if (withCaptions) {
      definition.captions = await new DefinitionPreviewCaptionsLoader().load(id);
    }
    return definition;
  }

  /** Definitions whose examples had to be downloaded come last. */
  async loadDefinitions(definitions: readonly DefinitionType[]): Promise<DefinitionType[]> {
    const known = await this.addStoredExamples(definitions);
    const missing = known.filter(({ examples }) => !examples);
    if (missing.length === 0) return known;
    await saveExamples(() =>
      this.downloader.downloadDefinitionsExamples(missing.map(({ id }) => id)),
    );
    return [
      ...known.filter(({ examples }) => examples),
      ...(await this.addStoredExamples(missing)),
    ];
  }

  private async addStoredExamples(
    definitions: readonly DefinitionType[],
  ): Promise<DefinitionType[]> {
    const ids = definitions.map(({ id }) => id);
    const stored = await this.fetcher.fetchExamplesForDefinitions(ids);
    const withWords = stored.filter(({ words }) => words?.length);
    const byDefinition = groupBy(withWords, ({ definitionId }) => definitionId);
    return definitions.map(({ examples: _, ...definition }) => {
      const examples = byDefinition.get(definition.id);
      return examples ? { ...definition, examples } : definition;
    });
  }
}

async function saveExamples(download: () => Promise<ExamplesByDefinition>): Promise<void> {
  const examples = await forOpenRows(download());
  // If examples can't be stored, the definition can still be shown without them.
  await attempt("Storing examples", () =>
    inTransaction(({ inserter, remover }) =>
      new ExamplesSaver().saveFromServer(examples, inserter, new WordSaver(inserter, remover)),
    ),
  );
}
