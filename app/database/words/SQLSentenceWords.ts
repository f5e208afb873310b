/*
 * Builds the queries for the words of captions or examples. The abstract class holds the whole
 * statement, and its subclasses only choose the column that is compared with the sentence IDs.
 */
import { SQL } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import { WordSqlFieldWrapper } from "./WordSqlFieldWrapper";

const { WORD } = ALIAS;

/** The words of some sentences, each sentence's in their order. */
abstract class SQLSentenceWords extends SQL {
  constructor(
    private readonly sentenceColumn: string,
    private readonly sentences: readonly (number | string)[],
  ) {
    super();
  }

  override getSQL(): SelectBuilder {
    // Sorting is by position across all sentences, so their words are mixed: the first words of
    // each come before the second ones. The word ID settles equal positions.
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
