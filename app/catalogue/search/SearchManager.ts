import { StringHelper } from "@/core/helpers/StringHelper";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import type { DefinitionType } from "@/database/definitions/DefinitionType";
import type { Entity } from "@/database/entities/Entity";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { MAX_SMALL_RESULTS_LIMIT } from "@/sync/searchCache/SearchCacheFlusher";
import { SearchEngine } from "./SearchEngine";
import { SearchPreparator } from "./SearchPreparator";
import { SearchSectionType } from "./SearchSectionType";

/** A few results of each kind, for the learner who still types. */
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

/** Searches words and contents on the device. Each page has its own. */
export class SearchManager {
  private newestTerm = "";
  private running: Promise<unknown> = Promise.resolve();

  static prepareTerm(text: string): string {
    return StringHelper.normalizeApostrophes(text.trim());
  }

  /** Collects the texts to search in, which takes a moment when it has to be done. */
  async prepare(): Promise<boolean> {
    const database = await CurrentDatabase.get();
    return new SearchPreparator(database, LanguageFactory.getHelper()).prepare();
  }

  /**
   * One search at a time: of all that is typed meanwhile only the latest is searched then. The others
   * end without results.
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
   * A sync with new contents may drop the tables at any moment, also during a search. So a search that
   * fails looks for them, and the others are spared that.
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
