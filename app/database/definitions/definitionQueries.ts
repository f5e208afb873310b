/*
 * Maps the fields of a definition to SQL and builds the queries that load definitions or their
 * spellings. Queries for whole definitions set their table and filters, then pass one builder
 * through the join wrapper and the field wrapper. These two belong together, because the
 * linguistic fields name columns of the joined tables. The queries that return bare words skip
 * both wrappers and select a single field.
 */
import { type CommonConditions, LabelledFields, SQL, SQLRecords } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import type { DefinitionType } from "./DefinitionType";

const { ALTERNATIVE_WORD, DEFINITION, FLASHCARD_WORD, LINGUISTIC, WORD, WORD_ITEM } = ALIAS;

/**
 * These names come from the joined linguistic tables and are null when a definition has no
 * matching entry there.
 */
const LINGUISTIC_FIELDS = {
  partOfSpeech: LINGUISTIC.PART_OF_SPEECH.NAME,
  quantity: LINGUISTIC.QUANTITY.NAME,
  style: LINGUISTIC.STYLE.NAME,
  tense: LINGUISTIC.TENSE.NAME,
  person: LINGUISTIC.PERSON.NAME,
};
/**
 * The fields of a definition that have no column in `FIELDS`: the linguistic names are added
 * separately, and examples and captions aren't selected by it at all.
 */
type Attached = "examples" | "captions" | keyof typeof LINGUISTIC_FIELDS;

/**
 * The key type demands an entry for each remaining field, so a field added to `DefinitionType`
 * fails to compile until it is mapped here or listed in `Attached`.
 */
const FIELDS: Record<keyof Omit<DefinitionType, Attached>, string> = {
  id: DEFINITION.ID,
  /** A blank transcription counts as missing: quizzes then ask for the written word. */
  pinyin: `NULLIF(TRIM(${DEFINITION.PINYIN}), '')`,
  simplified: DEFINITION.SIMPLIFIED,
  traditional: DEFINITION.TRADITIONAL,
  translation: DEFINITION.TRANSLATION,
  extra: DEFINITION.EXTRA,
  gender: DEFINITION.GENDER,
  useExamples: DEFINITION.USE_EXAMPLES,
  hasExamples: DEFINITION.HAS_EXAMPLES,
  audioId: DEFINITION.AUDIO_ID,
};

/**
 * The columns of a definition. Some of them, such as the part of speech, require the joins of
 * `DefinitionLinguisticsJoinWrapper`.
 */
export class DefinitionSqlFieldWrapper extends LabelledFields {
  /**
   * Pass false for a query without the linguistic joins. Its rows then lack the fields of
   * `LINGUISTIC_FIELDS`.
   */
  constructor(isUseLinguisticData = true) {
    super(isUseLinguisticData ? { ...FIELDS, ...LINGUISTIC_FIELDS } : FIELDS);
  }
}

/**
 * Each entry holds a linguistic table, its alias with the id column, and the definition's key that
 * points to it. `as const` keeps the entries as tuples, which `addJoins` needs to take them apart
 * with exact types.
 */
const JOINS = [
  [TABLES.LINGUISTIC_PART_OF_SPEECH, LINGUISTIC.PART_OF_SPEECH, DEFINITION.PART_OF_SPEECH_ID],
  [TABLES.LINGUISTIC_PERSON, LINGUISTIC.PERSON, DEFINITION.PERSON_ID],
  [TABLES.LINGUISTIC_QUANTITY, LINGUISTIC.QUANTITY, DEFINITION.QUANTITY_ID],
  [TABLES.LINGUISTIC_TENSE, LINGUISTIC.TENSE, DEFINITION.TENSE_ID],
  [TABLES.LINGUISTIC_STYLE, LINGUISTIC.STYLE, DEFINITION.STYLE_ID],
] as const;

export class DefinitionLinguisticsJoinWrapper {
  /**
   * Changes the given builder in place. The queries here rely on that, as they ignore the returned
   * value.
   */
  addJoins(query: SelectBuilder): SelectBuilder {
    // Left joins keep a definition whose key is empty. With inner joins, a noun without a tense
    // would vanish from the results.
    for (const [table, { TABLE, ID }, key] of JOINS)
      query.left_join(table, TABLE, `${key} = ${ID}`);
    return query;
  }
}

/** Only selects definitions with example sentences, because quizzes need these. */
export class EligibleQuizDefinitionsCondition {
  /**
   * Both flags must be 1. A definition that has examples is still left out while its other flag is
   * 0 or null.
   */
  addConditions(query: SelectBuilder): SelectBuilder {
    return query.where(`${DEFINITION.USE_EXAMPLES} = 1`).where(`${DEFINITION.HAS_EXAMPLES} = 1`);
  }
}

export class SQLQuizPlayableDefinitions extends SQL<DefinitionType> {
  constructor(private readonly ids: readonly number[]) {
    super();
  }

  override getSQL(): SelectBuilder {
    const query = this.createSQL()
      .from(TABLES.DEFINITION, ALIAS.DEFINITION.TABLE)
      .where(`${ALIAS.DEFINITION.ID} IN (?)`, this.ids);
    new DefinitionLinguisticsJoinWrapper().addJoins(query);
    // Narrows the id filter above, so three ids of which one has no examples give two rows.
    new EligibleQuizDefinitionsCondition().addConditions(query);
    return new DefinitionSqlFieldWrapper().addFields(query);
  }
}

/** All definitions in these flashcard sets, newest first. */
export class SQLFlashcardDefinitions extends SQL<DefinitionType> {
  constructor(private readonly flashcardIDs: readonly number[]) {
    super();
  }

  override getSQL(): SelectBuilder {
    // The sort columns belong to the link between set and definition, so the query starts there.
    // Entries with the same date are sorted by their position, and a definition in two sets gives
    // two rows.
    const query = this.createSQL()
      .from(TABLES.FLASHCARD_WORD, FLASHCARD_WORD.TABLE)
      .join(
        TABLES.DEFINITION,
        DEFINITION.TABLE,
        `${DEFINITION.ID} = ${FLASHCARD_WORD.DEFINITION_ID}`,
      )
      .where(`${FLASHCARD_WORD.FLASHCARD_ID} IN (?)`, this.flashcardIDs)
      .order(FLASHCARD_WORD.DATE_ADDED, false)
      .order(FLASHCARD_WORD.ORDER);
    new DefinitionLinguisticsJoinWrapper().addJoins(query);
    return new DefinitionSqlFieldWrapper().addFields(query);
  }
}

/** The definitions that these captions teach, without duplicates. */
export class SQLCaptionsFeaturedDefinitions extends SQL<DefinitionType> {
  constructor(private readonly captionsIDs: readonly number[]) {
    super();
  }

  override getSQL(): SelectBuilder {
    // Words marked as ignored are left out even if they are featured. Grouping by definition
    // merges repeats, so a definition used in captions 3 and 8 gives one row.
    const query = this.createSQL()
      .from(TABLES.WORD, WORD.TABLE)
      .join(TABLES.DEFINITION, DEFINITION.TABLE, `${WORD.DEFINITION_ID} = ${DEFINITION.ID}`)
      .where(`${WORD.CAPTION_ID} IN (?)`, this.captionsIDs)
      .where(`${WORD.IS_FEATURED} = 1`)
      .where(`${WORD.IS_IGNORED} = 0`)
      .group(DEFINITION.ID)
      .order(WORD.CAPTION_ID)
      .order(WORD.WORD_ID);
    new DefinitionLinguisticsJoinWrapper().addJoins(query);
    new EligibleQuizDefinitionsCondition().addConditions(query);
    return new DefinitionSqlFieldWrapper().addFields(query);
  }
}

/** The definitions with these IDs, or the whole dictionary, in no particular order. */
export class SQLDefinition<C extends CommonConditions = object> extends SQLRecords<
  DefinitionType,
  C,
  { ids?: readonly number[] }
> {
  override getSQL(): SelectBuilder {
    const { ids } = this.conditions;
    const query = this.createSQL().from(TABLES.DEFINITION, DEFINITION.TABLE);
    // Checks for a missing list, not an empty one: `[]` is truthy and still adds the filter.
    if (ids) query.where(`${DEFINITION.ID} IN (?)`, ids);
    new DefinitionLinguisticsJoinWrapper().addJoins(query);
    return this.addCommon(query, DEFINITION.ID, new DefinitionSqlFieldWrapper());
  }
}

/** All definitions with this spelling, most frequent first. */
export class SQLDefinitionsListByWord extends SQLDefinition {
  constructor(private readonly word: string) {
    super();
  }

  override getSQL(): SelectBuilder {
    // Extends the base query, which has no id filter here and so searches the whole dictionary.
    // Only the searched word is trimmed, not the column. Equal frequencies are sorted by id for a
    // stable order.
    return super
      .getSQL()
      .where(`LOWER(${DEFINITION.TRADITIONAL}) = ?`, this.word.trim().toLowerCase())
      .order(DEFINITION.FREQUENCY, false)
      .order(DEFINITION.ID);
  }
}

export class SQLRandomDefinitions extends SQLDefinition {
  constructor(private readonly count: number) {
    super();
  }

  override getSQL(): SelectBuilder {
    // The limit applies after the shuffle, so the sample is drawn from the whole table and differs
    // between calls.
    return super.getSQL().order("RANDOM()").limit(this.count);
  }
}

/**
 * Finds the alternative words linked to one definition. Because the left joins start at the
 * definition, one without alternatives still gives a row, with null as its word, so callers must
 * skip nulls. An id that isn't in the table gives no rows.
 */
export class SQLAlternativeWordsForDefinition extends SQL<{ word: string | null }> {
  constructor(private readonly definitionId: number) {
    super();
  }

  override getSQL(): SelectBuilder {
    // Renamed, because the alias has its own `DEFINITION` and `WORD`, and the query below also
    // needs the outer `DEFINITION`.
    const { DEFINITION: MEANT, TABLE, WORD: SAID } = ALTERNATIVE_WORD;
    return this.createSQL()
      .from(TABLES.DEFINITION, DEFINITION.TABLE)
      .left_join(TABLES.ALTERNATIVE_WORD, TABLE, `${DEFINITION.ID} = ${MEANT}`)
      .left_join(TABLES.WORD_ITEM, WORD_ITEM.TABLE, `${SAID} = ${WORD_ITEM.ID}`)
      .where(`${DEFINITION.ID} = ?`, this.definitionId)
      .field(WORD_ITEM.WORD, "word");
  }
}

/** The spellings of all words with this transcription. They sound the same. */
export class SQLWordsBySound extends SQL<{ word: string }> {
  constructor(private readonly pinyin: string) {
    super();
  }

  override getSQL(): SelectBuilder {
    // An empty or null simplified spelling falls back to the traditional one. Grouping by the
    // resulting word merges entries that are written alike: two definitions spelled "mer" give
    // "mer" once.
    return this.createSQL()
      .from(TABLES.DEFINITION, DEFINITION.TABLE)
      .where(`${DEFINITION.PINYIN} = ?`, this.pinyin)
      .group("word")
      .field(`COALESCE(NULLIF(${DEFINITION.SIMPLIFIED}, ''), ${DEFINITION.TRADITIONAL})`, "word");
  }
}
