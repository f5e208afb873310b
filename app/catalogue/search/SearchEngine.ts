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

/** Asks the full-text tables. What they give first is the most frequent, and contents before sets. */
export class SearchEngine {
  constructor(private readonly languageHelper: LanguageHelper) {}

  /** The ranks decide which words are found, not their order. */
  async searchDefinitions({ term, limit = MAX_RESULTS_LIMIT }: Asked): Promise<DefinitionType[]> {
    const conditions = await this.rankedConditions(term);
    // All at once: on a slow phone each answer that is waited for costs more than a search in vain.
    const found = await Promise.all(
      conditions.map(([condition, ...values]) =>
        CurrentDatabase.getColumn<number>(
          `SELECT pk FROM ${DEFINITIONS_VIRTUAL_TABLE_NAME} WHERE ${condition} ORDER BY docid LIMIT ?`,
          [...values, limit],
        ),
      ),
    );
    const ids = new Set(found.flat());
    return new DefinitionsFetcher().fetchDefinitionsByIDs([...ids].slice(0, limit));
  }

  async searchContentByTitle({ term, limit = MAX_RESULTS_LIMIT }: Asked): Promise<Entity[]> {
    return this.readItems(await this.findItems("title", term, limit), term);
  }

  /** In the summaries and, of contents, in all that is said. */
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

  /** For English-speaking learners the word that they learn comes before its translation. */
  private async rankedConditions(term: string): Promise<Condition[]> {
    const text = this.withUsualLetters(term);
    const words = wordsOf(text);
    if (!words) return [];
    const startsWith = (column: string): Condition => [`${column} MATCH ?`, `${words}*`];
    // Without the words the engine would read the whole table.
    const isExactly = (column: string): Condition => [
      `${column} MATCH ? AND ${column} IN (?, ?, ?)`,
      words,
      ...spellingsOf(text),
    ];
    const conditions = [
      startsWith("engdefinition"),
      startsWith("entity_simpl"),
      isExactly("engdefinition"),
      isExactly("entity_simpl"),
    ];
    if (this.languageHelper.isDefaultLocale()) conditions.reverse();
    const readings = await readingsOf(words, this.languageHelper);
    return [
      ...conditions,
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
