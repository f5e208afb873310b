import { CurrentDatabase } from "@/database/CurrentDatabase";
import { ContentFetcher } from "@/database/content/ContentFetcher";
import { DefinitionsFetcher } from "@/database/definitions/DefinitionsFetcher";
import type { DefinitionType } from "@/database/definitions/DefinitionType";
import type { Entity } from "@/database/entities/Entity";
import { EntityCreator } from "@/database/entities/EntityCreator";
import { FlashcardsFetcher } from "@/database/flashcards/FlashcardsFetcher";
import { VALUES } from "@/database/schema/VALUES";
import type { LanguageHelper } from "@/i18n/LanguageHelper";
import {
  CONTENT_VIRTUAL_TABLE_NAME,
  DEFINITIONS_VIRTUAL_TABLE_NAME,
  MAX_RESULTS_LIMIT,
} from "@/sync/searchCache/SearchCacheFlusher";
import { readingsOf } from "./readingsOf";
import { sameLetters, spellingsOf, wordsOf } from "./searchTerm";

interface Asked {
  term: string;
  limit?: number;
}

type Condition = [text: string, ...values: string[]];

interface FoundItem {
  pk: number;
  type: string;
}

const idsOf = (items: readonly FoundItem[], kind: string) =>
  items.filter(({ type }) => type === kind).map(({ pk }) => pk);

/** Searches the full-text tables for words and items. */
export class SearchEngine {
  constructor(private readonly languageHelper: LanguageHelper) {}

  /** Returns the best matches first. */
  async searchDefinitions({ term, limit = MAX_RESULTS_LIMIT }: Asked): Promise<DefinitionType[]> {
    const conditions = await this.rankedConditions(term);
    // All queries run at the same time, even needless ones, because that is faster on phones.
    const found = await Promise.all(
      conditions.map(([condition, ...values]) =>
        CurrentDatabase.getColumn<number>(
          `SELECT pk FROM ${DEFINITIONS_VIRTUAL_TABLE_NAME} WHERE ${condition} ORDER BY docid LIMIT ?`,
          [...values, limit],
        ),
      ),
    );
    const ids = new Set(found.flat());
    return new DefinitionsFetcher().fetchDefinitionsInOrder([...ids].slice(0, limit));
  }

  async searchContentByTitle({ term, limit = MAX_RESULTS_LIMIT }: Asked): Promise<Entity[]> {
    return this.readItems(await this.findItems("title", term, limit), term);
  }

  /** Searches the summaries and, for videos and audio, the translations of the captions. */
  async searchContentByGrammar({ term, limit = MAX_RESULTS_LIMIT }: Asked): Promise<Entity[]> {
    const [bySummary, bySentence] = await Promise.all([
      this.findItems("summary", term, limit),
      this.findItems("additional", term, limit),
    ]);
    const contents = new Set([
      ...idsOf(bySummary, VALUES.CONTENT),
      ...idsOf(bySentence, VALUES.CONTENT),
    ]);
    const found = [...contents].map((pk) => ({ pk, type: VALUES.CONTENT }));
    const sets = bySummary.filter(({ type }) => type !== VALUES.CONTENT);
    return this.readItems([...found, ...sets].slice(0, limit), term);
  }

  /**
   * Returns the search conditions by priority: exact matches come first. For English-speaking
   * learners, words in the language they learn come before translations.
   */
  private async rankedConditions(term: string): Promise<Condition[]> {
    const text = this.withUsualLetters(term);
    const words = wordsOf(text);
    if (!words) return [];
    const startsWith = (column: string): Condition => [`${column} MATCH ?`, `${words}*`];
    // Without MATCH, the query would read the whole table.
    const isExactly = (column: string): Condition => [
      `${column} MATCH ? AND ${column} IN (?, ?, ?)`,
      words,
      ...spellingsOf(text),
    ];
    const columns = ["engdefinition", "entity_simpl"];
    if (this.languageHelper.isDefaultLocale()) columns.reverse();
    const readings = await readingsOf(words, this.languageHelper);
    return [
      ...columns.map(isExactly),
      ...readings.map((reading): Condition => ["phrasepinyin MATCH ?", reading]),
      ...columns.map(startsWith),
      ...readings.map((reading): Condition => ["phrasepinyin MATCH ?", `${reading}*`]),
    ];
  }

  private async findItems(column: string, term: string, limit: number): Promise<FoundItem[]> {
    const words = wordsOf(this.withUsualLetters(term));
    if (!words) return [];
    return CurrentDatabase.getList<FoundItem>(
      `SELECT pk, type FROM ${CONTENT_VIRTUAL_TABLE_NAME} WHERE ${column} MATCH ? ORDER BY docid LIMIT ?`,
      [`${words}*`, limit],
    );
  }

  private async readItems(found: readonly FoundItem[], term: string): Promise<Entity[]> {
    const contents = idsOf(found, VALUES.CONTENT);
    const sets = idsOf(found, VALUES.FLASHCARD);
    const records = [
      ...(contents.length ? await new ContentFetcher().fetchContentByIDs(contents) : []),
      ...(sets.length ? await new FlashcardsFetcher().getFlashcardsByIDs(sets) : []),
    ];
    const entities = EntityCreator.getListWithObjects(records);
    for (const entity of entities) entity.searchTerm = term;
    return entities;
  }

  private withUsualLetters(term: string): string {
    return sameLetters(this.languageHelper).reduce(
      (text, [letter, usual]) => text.replaceAll(letter, usual),
      term.normalize("NFC"),
    );
  }
}
