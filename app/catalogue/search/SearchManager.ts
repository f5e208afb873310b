import { StringHelper } from "@/core/helpers/StringHelper";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import type { DefinitionType } from "@/database/definitions/DefinitionType";
import type { Entity } from "@/database/entities/Entity";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { MAX_SMALL_RESULTS_LIMIT } from "@/sync/searchCache/SearchCacheFlusher";
import { SearchEngine } from "./SearchEngine";
import { SearchPreparator } from "./SearchPreparator";
import { SearchSectionType } from "./SearchSectionType";

/** A few results of each kind, shown while the learner is typing. */
export interface SearchResults {
  term: string;
  definitions: readonly DefinitionType[];
  entityTitle: readonly Entity[];
  entityGrammar: readonly Entity[];
}

const nothingFor = (term: string): SearchResults => ({
  term,
  definitions: [],
  entityTitle: [],
  entityGrammar: [],
});

/** Searches for words and items on the device. Each page has its own instance. */
export class SearchManager {
  private newestTerm = "";
  private running: Promise<unknown> = Promise.resolve();

  static prepareTerm(text: string): string {
    return StringHelper.normalizeApostrophes(text.trim());
  }

  /** Creates missing search tables, which takes a moment. Resolves to true if any were missing. */
  async prepare(): Promise<boolean> {
    const database = await CurrentDatabase.get();
    return new SearchPreparator(database, LanguageFactory.getHelper()).prepare();
  }

  /**
   * Runs one search at a time. Of the texts typed in the meantime, only the latest is searched
   * next. The other calls return no results.
   */
  async search(text: string): Promise<SearchResults> {
    const term = SearchManager.prepareTerm(text);
    this.newestTerm = term;
    await this.running;
    if (this.newestTerm !== term) return nothingFor(term);
    const search = this.findSome(term);
    this.running = search.catch(() => {});
    return search;
  }

  async searchAllContent(term: string, type: SearchSectionType): Promise<Entity[]> {
    return this.inTables((engine) => {
      if (type === SearchSectionType.CONTENT_TITLE) return engine.searchContentByTitle({ term });
      return engine.searchContentByGrammar({ term });
    });
  }

  searchAllDefinitions(term: string): Promise<DefinitionType[]> {
    return this.inTables((engine) => engine.searchDefinitions({ term }));
  }

  private async findSome(term: string): Promise<SearchResults> {
    if (!term) {
      await this.prepare();
      return nothingFor(term);
    }
    const asked = { term, limit: MAX_SMALL_RESULTS_LIMIT };
    return this.inTables(async (engine) => {
      const [definitions, entityTitle, entityGrammar] = await Promise.all([
        engine.searchDefinitions(asked),
        engine.searchContentByTitle(asked),
        engine.searchContentByGrammar(asked),
      ]);
      return { term, definitions, entityTitle, entityGrammar };
    });
  }

  /**
   * Runs a search. If it fails, creates missing search tables and tries again, because a sync with
   * new items may drop them at any time.
   */
  private async inTables<Found>(find: (engine: SearchEngine) => Promise<Found>): Promise<Found> {
    await SearchPreparator.whenFilled(await CurrentDatabase.get());
    const engine = new SearchEngine(LanguageFactory.getHelper());
    try {
      return await find(engine);
    } catch (error) {
      if (!(await this.prepare())) throw error;
      return find(engine);
    }
  }
}
