import type { Database } from "@/database/Database";
import { EligibleQuizDefinitionsCondition } from "@/database/definitions/definitionQueries";
import { textField } from "@/database/queries/SQL";
import { ALIAS } from "@/database/schema/ALIAS";
import { TABLES } from "@/database/schema/TABLES";
import { VALUES } from "@/database/schema/VALUES";
import { SelectBuilder } from "@/database/sql/SelectBuilder";
import { DatabaseTableManager } from "@/database/writing/DatabaseTableManager";
import type { LanguageHelper } from "@/i18n/LanguageHelper";
import { betweenTransactions } from "@/sync/inTransaction";
import {
  CONTENT_VIRTUAL_TABLE_NAME,
  DEFINITIONS_VIRTUAL_TABLE_NAME,
} from "@/sync/searchCache/SearchCacheFlusher";
import { sameLetters } from "./searchTerm";

const { CAPTION, CONTENT, DEFINITION, FLASHCARD } = ALIAS;

const CAPTIONS_OF_CONTENT = `(
  SELECT GROUP_CONCAT(${CAPTION.TRANSLATION}, ' || ') FROM ${TABLES.CAPTION} ${CAPTION.TABLE}
  WHERE ${CAPTION.CONTENT_ID} = ${CONTENT.ID})`;

const [READING, TRADITIONAL] = [DEFINITION.PINYIN, DEFINITION.TRADITIONAL].map(
  (column) => `IFNULL(${column}, '')`,
);
/**
 * Other ways to type a word: its reading, with or without spaces between syllables, or traditional
 * characters.
 */
const OTHER_FORMS = `${READING} || ' ' || REPLACE(${READING}, ' ', '') || ' ' || ${TRADITIONAL}`;

const NOTHING = textField("");

/** SQL expressions by the column that they fill. */
type Columns = Readonly<Record<string, string>>;

/** Preparations that are still running. Pages that search at the same time share one. */
const preparations = new WeakMap<Database, Promise<boolean>>();

/** Creates the full-text tables: for the first search, and after a sync has dropped them. */
export class SearchPreparator {
  private readonly tables: DatabaseTableManager;

  constructor(
    private readonly database: Database,
    private readonly languageHelper: LanguageHelper,
  ) {
    this.tables = new DatabaseTableManager(database);
  }

  /**
   * Waits until the tables are complete. While they are being filled, they exist, but lack rows.
   */
  static async whenFilled(database: Database): Promise<void> {
    await preparations.get(database);
  }

  /** Resolves to true if a table was missing and has been created. */
  prepare(): Promise<boolean> {
    const running = preparations.get(this.database);
    if (running !== undefined) return running;
    const preparation = this.makeMissing().finally(() => preparations.delete(this.database));
    preparations.set(this.database, preparation);
    return preparation;
  }

  private async makeMissing(): Promise<boolean> {
    const isAnyMade = await this.make(DEFINITIONS_VIRTUAL_TABLE_NAME, [this.definitions()]);
    const contents = [this.contents(), this.flashcards()];
    return (await this.make(CONTENT_VIRTUAL_TABLE_NAME, contents)) || isAnyMade;
  }

  /** Creates the table if it is missing. Searches read its rows in the order of insertion. */
  private async make(table: string, sources: readonly [Columns, SelectBuilder][]) {
    if (await this.tables.isExists(table)) return false;
    // If the disk is full, SQLite rolls back the whole transaction. The learner's edits mustn't be
    // part of it.
    await betweenTransactions(() => this.fill(table, sources));
    return true;
  }

  private async fill(table: string, sources: readonly [Columns, SelectBuilder][]): Promise<void> {
    let failure: unknown;
    await this.database.inTransaction(async () => {
      try {
        await this.tables.createVirtualTable(table, Object.keys(sources[0]?.[0] ?? {}), [1, 2]);
        for (const [columns, rows] of sources) {
          for (const expression of Object.values(columns)) rows.field(expression);
          const { text, values } = rows.toStatement();
          await this.database.execute(`INSERT INTO ${table} ${text}`, values);
        }
      } catch (error) {
        // Throwing here would also roll back what other code has written during this transaction.
        failure = error;
        await this.tables.dropTable(table);
      }
    });
    if (failure) throw failure;
  }

  /** If several words have the same spelling, only the most frequent one is included. */
  private definitions(): [Columns, SelectBuilder] {
    const rows = new SelectBuilder()
      .from(TABLES.DEFINITION, DEFINITION.TABLE)
      .group(DEFINITION.SIMPLIFIED)
      .order(`MAX(${DEFINITION.FREQUENCY})`, false);
    new EligibleQuizDefinitionsCondition().addConditions(rows);
    if (!this.languageHelper.isIgnoreLockedField()) rows.where(`${DEFINITION.LOCKED} = 1`);
    const columns = {
      pk: DEFINITION.ID,
      engdefinition: this.text(DEFINITION.TRANSLATION),
      entity_simpl: this.text(DEFINITION.SIMPLIFIED),
      frq: `MAX(${DEFINITION.FREQUENCY})`,
      phrasepinyin: this.languageHelper.isWithTranscription() ? OTHER_FORMS : "NULL",
    };
    return [columns, rows];
  }

  private contents(): [Columns, SelectBuilder] {
    const columns = {
      pk: CONTENT.ID,
      type: textField(VALUES.CONTENT),
      title: this.text(CONTENT.TITLE),
      summary: this.text(CONTENT.DESCRIPTION),
      difficulty: NOTHING,
      additional: this.text(CAPTIONS_OF_CONTENT),
    };
    return [columns, new SelectBuilder().from(TABLES.CONTENT, CONTENT.TABLE)];
  }

  private flashcards(): [Columns, SelectBuilder] {
    const columns = {
      pk: FLASHCARD.ID,
      type: textField(VALUES.FLASHCARD),
      title: this.text(FLASHCARD.NAME),
      summary: this.text(FLASHCARD.DESCRIPTION),
      difficulty: NOTHING,
      additional: NOTHING,
    };
    return [columns, new SelectBuilder().from(TABLES.FLASHCARD, FLASHCARD.TABLE)];
  }

  private text(expression: string): string {
    return sameLetters(this.languageHelper).reduce(
      (text, [letter, usual]) => `REPLACE(${text}, '${letter}', '${usual}')`,
      expression,
    );
  }
}
