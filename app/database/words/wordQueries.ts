/*
 * Builds the SELECT statements for words: by ID, by caption, by example sentence or at random.
 * Each query class creates its query with `createSQL`, adds its conditions and lastly passes it
 * through WordSqlFieldWrapper, so that all of them select the same columns.
 */
import { LabelledFields, SQL } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import type { WordType } from "./WordType";

const { WORD } = ALIAS;

const FIELDS: Record<keyof WordType, string> = {
  id: WORD.ID,
  ignored: WORD.IS_IGNORED,
  captionId: WORD.CAPTION_ID,
  exampleId: WORD.EXAMPLE_ID,
  definitionId: WORD.DEFINITION_ID,
  pinyin: WORD.PINYIN,
  simplified: WORD.SIMPLIFIED,
  traditional: WORD.TRADITIONAL,
  type: WORD.TYPE,
  wordId: WORD.WORD_ID,
  featured: WORD.IS_FEATURED,
  noSpace: WORD.IS_NO_SPACE,
  ordering: WORD.ORDER,
  audioId: WORD.AUDIO_ID,
};

export class WordSqlFieldWrapper extends LabelledFields {
  constructor() {
    super(FIELDS);
  }
}

export class SQLWordById extends SQL<WordType> {
  constructor(private readonly id: number) {
    super();
  }

  override getSQL(): SelectBuilder {
    const query = this.createSQL()
      .from(TABLES.WORD, ALIAS.WORD.TABLE)
      .where(`${ALIAS.WORD.ID} = ?`, this.id)
      .limit(1);
    return new WordSqlFieldWrapper().addFields(query);
  }
}

/**
 * The words of several captions or examples, in the order in which they appear in their sentence.
 */
abstract class SQLSentenceWords extends SQL<WordType> {
  /**
   * `sentenceColumn` becomes part of the SQL text, so it must be a column name from ALIAS. The
   * sentences are passed separately, as the value for the placeholder.
   */
  constructor(
    private readonly sentenceColumn: string,
    private readonly sentences: readonly (number | string)[],
  ) {
    super();
  }

  override getSQL(): SelectBuilder {
    // Sorts by position first, not by sentence: with two captions, the first words of both come
    // before the second words of either. Callers that need whole sentences must group the rows.
    // WORD_ID decides between words with the same position.
    const query = this.createSQL()
      .from(TABLES.WORD, WORD.TABLE)
      .where(`${this.sentenceColumn} IN (?)`, this.sentences)
      .order(WORD.ORDER)
      .order(WORD.WORD_ID);
    return new WordSqlFieldWrapper().addFields(query);
  }
}

export class SQLCaptionsWords extends SQLSentenceWords {
  constructor(captionsIDs: readonly number[]) {
    super(WORD.CAPTION_ID, captionsIDs);
  }
}

export class SQLExamplesWords extends SQLSentenceWords {
  constructor(examplesUUIDs: readonly string[]) {
    super(WORD.EXAMPLE_ID, examplesUUIDs);
  }
}

export class SQLRandomWords extends SQL<WordType> {
  constructor(private readonly count: number) {
    super();
  }

  /**
   * SQLite gives a random sort key to each word that isn't ignored before the limit applies, so
   * the cost grows with the table, not with `count`.
   */
  override getSQL(): SelectBuilder {
    const query = this.createSQL()
      .from(TABLES.WORD, ALIAS.WORD.TABLE)
      .where(`${ALIAS.WORD.IS_IGNORED} = 0`)
      .order("RANDOM()")
      .limit(this.count);
    return new WordSqlFieldWrapper().addFields(query);
  }
}
