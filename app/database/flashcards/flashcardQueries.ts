/*
 * Holds the queries that read sets and their words from the local database. Each class turns its
 * constructor arguments into conditions in `getSQL`, and the field wrappers map table columns to
 * the property names of the result types. Sets and words are read separately: `SQLFlashcard` and
 * `SQLUsersFlashcardsAll` return sets without their words, and `SQLFlashcardWords` returns the
 * words for a list of set IDs. The remaining two queries return a count and plain IDs, so they
 * name their fields themselves.
 */
import {
  type CommonConditions,
  LabelledFields,
  SQL,
  SQLExploreAbstract,
  SQLRecords,
  type SqlFieldWrapper,
  textField,
} from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import { VALUES } from "../schema/VALUES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import type { FlashcardType, FlashcardWordType } from "./FlashcardType";

const { FLASHCARD, FLASHCARD_WORD } = ALIAS;

/**
 * The keys are property names of `FlashcardType`, and the compiler asks for an expression for each
 * of them. `words` is left out because it isn't a single column: the words are rows of another
 * table. `entityType` is a constant text instead of a column, so it is the same for each set.
 */
const FIELDS: Record<keyof Omit<FlashcardType, "words">, string> = {
  id: FLASHCARD.ID,
  title: FLASHCARD.NAME,
  description: FLASHCARD.DESCRIPTION,
  difficulty: FLASHCARD.DIFFICULTY,
  wordsCount: FLASHCARD.WORDS_COUNT,
  isOfficial: FLASHCARD.IS_OFFICIAL,
  entityType: textField(VALUES.FLASHCARD),
  published: FLASHCARD.PUBLISHED,
};

export class FlashcardSqlFieldWrapper extends LabelledFields {
  constructor() {
    super(FIELDS);
  }
}

/**
 * The same check applies here: a new property of `FlashcardWordType` doesn't compile until it has
 * a column.
 */
const FLASHCARD_WORD_FIELDS: Record<keyof FlashcardWordType, string> = {
  flashcard_id: FLASHCARD_WORD.FLASHCARD_ID,
  definition_id: FLASHCARD_WORD.DEFINITION_ID,
  date_added: FLASHCARD_WORD.DATE_ADDED,
  order: FLASHCARD_WORD.ORDER,
};

export class FlashcardWordSqlFieldWrapper extends LabelledFields {
  constructor() {
    super(FLASHCARD_WORD_FIELDS);
  }
}

/**
 * Both conditions are optional, and a set must meet those that are given.
 */
interface FlashcardConditions {
  difficulties?: readonly number[];
  ids?: readonly number[];
}

export class SQLFlashcard<C extends CommonConditions = object> extends SQLRecords<
  FlashcardType,
  C,
  FlashcardConditions
> {
  /**
   * An omitted condition doesn't limit the result. An empty list isn't the same as an omitted one:
   * arrays are truthy in JavaScript, so `[]` still adds its `IN` condition.
   */
  override getSQL(): SelectBuilder {
    const { difficulties, ids } = this.conditions;
    const query = this.createSQL().from(TABLES.FLASHCARD, FLASHCARD.TABLE);
    if (difficulties) query.where(`${FLASHCARD.DIFFICULTY} IN (?)`, difficulties);
    if (ids) query.where(`${FLASHCARD.ID} IN (?)`, ids);
    // The shared conditions and the columns are added last, to a query that already has the table
    // and the filters of this class.
    return this.addCommon(query, FLASHCARD.ID, new FlashcardSqlFieldWrapper());
  }
}

/** The learner's own sets, sorted by creation date. */
export class SQLUsersFlashcardsAll extends SQLExploreAbstract<FlashcardType> {
  /**
   * The flag goes straight to `order`, where false means descending, so the default lists the
   * newest set first.
   */
  constructor(private readonly orderByCreatedAsc = false) {
    super();
  }

  /**
   * Supplies the columns, since `getSQL` below only sets the table, the filter and the order.
   */
  override getFieldWrapper(): SqlFieldWrapper {
    return new FlashcardSqlFieldWrapper();
  }

  override getSQL(): SelectBuilder {
    return this.createSQL()
      .from(TABLES.FLASHCARD, FLASHCARD.TABLE)
      .where(`${FLASHCARD.IS_OFFICIAL} = 0`)
      .order(FLASHCARD.PUBLISHED, this.orderByCreatedAsc);
  }
}

/**
 * The words of these sets, sorted by their position in the set. If positions are equal, the newest
 * word comes first.
 */
export class SQLFlashcardWords extends SQL<FlashcardWordType> {
  constructor(private readonly flashcardIDs: readonly number[]) {
    super();
  }

  override getSQL(): SelectBuilder {
    // The order of the two `order` calls matters, because the date only decides between equal
    // positions. Words with position 2 and date 100, position 2 and date 200, and position 1 come
    // out as position 1, then date 200, then date 100.
    const query = this.createSQL()
      .from(TABLES.FLASHCARD_WORD, FLASHCARD_WORD.TABLE)
      .where(`${FLASHCARD_WORD.FLASHCARD_ID} IN (?)`, this.flashcardIDs)
      .order(FLASHCARD_WORD.ORDER)
      .order(FLASHCARD_WORD.DATE_ADDED, false);
    return new FlashcardWordSqlFieldWrapper().addFields(query);
  }
}

/**
 * Returns one row with the total for all the sets, not a row for each set. A definition that is in
 * two of the sets counts twice, as it has a row in each.
 */
export class SQLFlashcardWordsCount extends SQL<{ count: number }> {
  constructor(private readonly flashcardIDs: readonly number[]) {
    super();
  }

  override getSQL(): SelectBuilder {
    return this.createSQL()
      .from(TABLES.FLASHCARD_WORD, FLASHCARD_WORD.TABLE)
      .field(`COUNT(${FLASHCARD_WORD.ID})`, "count")
      .where(`${FLASHCARD_WORD.FLASHCARD_ID} IN (?)`, this.flashcardIDs);
  }
}

/**
 * Finds the sets that contain a definition, either among the official sets or among the others,
 * but not both at once. By default it searches those that aren't official.
 */
export class SQLFlashcardsIDsContainDefinition extends SQL<{ id: number }> {
  constructor(
    private readonly definitionId: number,
    private readonly isOfficial = false,
  ) {
    super();
  }

  override getSQL(): SelectBuilder {
    // The join yields a row for each matching word row, and nothing here removes duplicates. A set
    // that had the definition in two rows would return its ID twice.
    return this.createSQL()
      .from(TABLES.FLASHCARD, FLASHCARD.TABLE)
      .join(
        TABLES.FLASHCARD_WORD,
        FLASHCARD_WORD.TABLE,
        `${FLASHCARD.ID} = ${FLASHCARD_WORD.FLASHCARD_ID}`,
      )
      .field(FLASHCARD.ID, "id")
      .where(`${FLASHCARD_WORD.DEFINITION_ID} = ?`, this.definitionId)
      .where(`${FLASHCARD.IS_OFFICIAL} = ?`, Number(this.isOfficial));
  }
}
