/*
 * Holds the queries on how well the learner knows words and captions. The table has a row for each
 * item, with either a definition ID or a caption ID, and most queries work on one of these kinds.
 * `FluencySqlFieldWrapper` supplies the columns in two formats, for the app and for the server,
 * and the row type of each query class says which one it returns. The "known" mark needs care:
 * captions have it in the fluency row, while several queries for definitions take it from the
 * vocabulary.
 */
import type { FluencyType } from "@/core/shared/FluencyType";
import { LabelledFields, SQL } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import type { ApiFluencyType } from "./ApiFluencyType";

const { FLUENCY, VOCAB } = ALIAS;

/**
 * The compiler asks for a column for each property except `already_known`. Queries add that one
 * themselves, because its table depends on the kind of item.
 */
const FIELDS: Record<keyof Omit<FluencyType, "already_known">, string> = {
  id: FLUENCY.ID,
  l1_correct: FLUENCY.L1_CORRECT,
  l1_incorrect: FLUENCY.L1_INCORRECT,
  l2_correct: FLUENCY.L2_CORRECT,
  l2_incorrect: FLUENCY.L2_INCORRECT,
  due: FLUENCY.DUE,
  ef: FLUENCY.EF,
  interval: FLUENCY.INTERVAL,
  iteration: FLUENCY.ITERATION,
  last_answer: FLUENCY.LAST_ANSWER,
  captionId: FLUENCY.CAPTION_ID,
  definitionId: FLUENCY.DEFINITION_ID,
};

/**
 * Turns a missing number into 0, for fields that mustn't be null in the result.
 */
const orZero = (column: string) => `IFNULL(${column}, 0)`;

/**
 * These labels are the server's names. The row with definition 12 and no caption becomes entity 12
 * of type "word". The order in `IFNULL` means that the caption ID wins if both are set, and the
 * type is then "unknown".
 */
const FIELDS_TO_SYNC: Record<keyof ApiFluencyType, string> = {
  l1_correct_quiz: orZero(FLUENCY.L1_CORRECT),
  l1_incorrect_quiz: orZero(FLUENCY.L1_INCORRECT),
  l2_correct_quiz: orZero(FLUENCY.L2_CORRECT),
  l2_incorrect_quiz: orZero(FLUENCY.L2_INCORRECT),
  EF: FLUENCY.EF,
  already_known_date: FLUENCY.ALREADY_KNOWN_DATE,
  interval: FLUENCY.INTERVAL,
  understood: "NULL",
  iteration: FLUENCY.ITERATION,
  due: FLUENCY.DUE,
  last_answer: FLUENCY.LAST_ANSWER,
  entity: `IFNULL(${FLUENCY.CAPTION_ID}, ${FLUENCY.DEFINITION_ID})`,
  type: `CASE WHEN ${FLUENCY.DEFINITION_ID} IS NULL THEN 'caption' WHEN ${FLUENCY.CAPTION_ID} IS NULL THEN 'word' ELSE 'unknown' END`,
};

export class FluencySqlFieldWrapper extends LabelledFields {
  constructor() {
    super(FIELDS);
  }

  /**
   * Adds to the given query and returns the same one, so a caller can add fields of its own
   * before, as `SQLFluencyStandings` does.
   */
  addFieldsToSync(query: SelectBuilder): SelectBuilder {
    for (const [label, expression] of Object.entries(FIELDS_TO_SYNC))
      query.field(expression, label);
    return query;
  }
}

/** Selects words and captions with at least one correct answer. */
export class FluencyWithResultsCondition {
  /**
   * One counter above zero is enough. With 0 and 2 right answers a row passes, with 0 and 0 or
   * with NULL in both it doesn't.
   */
  addConditions(query: SelectBuilder): SelectBuilder {
    return query.where(`${FLUENCY.L1_CORRECT} > 0 OR ${FLUENCY.L2_CORRECT} > 0`);
  }
}

export enum SQLAllFluencyType {
  ALL = "SQLAllFluencyTypeALL",
  DEFINITION = "SQLAllFluencyTypeDEFINITION",
  CAPTION = "SQLAllFluencyTypeCAPTION",
}

/**
 * How well the learner knows definitions or captions. `already_known` comes from the vocabulary for
 * definitions, and from the fluency row itself for captions.
 */
export class SQLAllFluency extends SQL<FluencyType> {
  constructor(
    private readonly type = SQLAllFluencyType.ALL,
    private readonly isOnlyWithResults = true,
    private readonly userId?: number,
    private readonly ids: readonly number[] = [],
  ) {
    super();
  }

  override getSQL(): SelectBuilder {
    // Only captions are told apart. All other types use the definition column and the vocabulary.
    const isCaption = this.type === SQLAllFluencyType.CAPTION;
    const query = this.createSQL().from(TABLES.FLUENCY, FLUENCY.TABLE);
    this.addItemCondition(query, isCaption ? FLUENCY.CAPTION_ID : FLUENCY.DEFINITION_ID);
    // Must be joined before the "known" field is used below, since that refers to the vocabulary
    // table for definitions.
    if (!isCaption) this.addVocabulary(query);
    if (this.isOnlyWithResults) new FluencyWithResultsCondition().addConditions(query);
    const known = isCaption ? FLUENCY.ALREADY_KNOWN : VOCAB.ALREADY_KNOWN;
    // The left join gives NULL for a word that isn't in the vocabulary, and such a word counts as
    // not known.
    query.field(`IFNULL(${known}, 0)`, "already_known");
    return new FluencySqlFieldWrapper().addFields(query);
  }

  /**
   * With IDs, only these items are returned. Without any, all items of this kind are returned, so
   * callers have to handle an empty list before they come here.
   */
  private addItemCondition(query: SelectBuilder, column: string): void {
    if (this.ids.length > 0) query.where(`${column} IN (?)`, this.ids);
    else query.where(`${column} IS NOT NULL AND TRIM(${column}) <> ''`);
  }

  private addVocabulary(query: SelectBuilder): void {
    query.left_join(TABLES.VOCAB, VOCAB.TABLE, `${FLUENCY.DEFINITION_ID} = ${VOCAB.DEFINITION_ID}`);
    // A plain comparison with the user ID would drop the words that have no vocabulary row,
    // because their user is NULL. The condition contains `OR`, so it relies on the builder to keep
    // it apart from the other conditions.
    if (this.userId) query.where(`${VOCAB.USER_ID} = ? OR ${VOCAB.USER_ID} IS NULL`, this.userId);
  }
}

export type DueFluencyKind = "captions" | "definitions";

/**
 * An ID can be missing as NULL or as empty text, and neither may pass.
 */
const isSet = (column: string) => `${column} IS NOT NULL AND ${column} <> ''`;

/** The captions or definitions that are due for review, except for those marked as known. */
export class SQLFluencyDue<CountOnly extends boolean = false> extends SQL<
  CountOnly extends true ? { count: number } : FluencyType
> {
  /**
   * `CountOnly` follows the last argument: with true, the rows have the type `{ count: number }`,
   * and without it they are fluency rows.
   */
  constructor(
    private readonly type: DueFluencyKind,
    private readonly currentTimestamp: number,
    private readonly isCountOnly?: CountOnly,
  ) {
    super();
  }

  override getSQL(): SelectBuilder {
    const query = this.createSQL()
      .from(TABLES.FLUENCY, FLUENCY.TABLE)
      .where(`${FLUENCY.DUE} IS NOT NULL AND ${FLUENCY.DUE} <= ?`, this.currentTimestamp);
    // The comparison with 1 also drops NULL, since `NULL <> 1` isn't true. A definition therefore
    // needs a vocabulary row to be returned, even though the join is a left join.
    if (this.type === "captions") {
      query.where(isSet(FLUENCY.CAPTION_ID)).where(`${FLUENCY.ALREADY_KNOWN} <> 1`);
    } else if (this.type === "definitions") {
      query
        .left_join(TABLES.VOCAB, VOCAB.TABLE, `${FLUENCY.DEFINITION_ID} = ${VOCAB.DEFINITION_ID}`)
        .where(isSet(FLUENCY.DEFINITION_ID))
        .where(`${VOCAB.ALREADY_KNOWN} <> 1`);
    }
    // Chosen last, so that the count and the list have the same conditions.
    return this.isCountOnly
      ? query.field(`COUNT(${FLUENCY.ID})`, "count")
      : new FluencySqlFieldWrapper().addFields(query);
  }
}

/** The words and captions that were answered since this date, except for those marked as known. */
export class SQLFluencyFromDate extends SQL<ApiFluencyType> {
  constructor(private readonly date: number) {
    super();
  }

  override getSQL(): SelectBuilder {
    // The last condition drops rows that have both IDs. The server format has a single `entity`,
    // which couldn't name both.
    const query = this.createSQL()
      .from(TABLES.FLUENCY, FLUENCY.TABLE)
      .where(`${FLUENCY.LAST_ANSWER} >= ?`, this.date)
      .where(`${FLUENCY.ALREADY_KNOWN} <> 1`)
      .where(`${FLUENCY.DEFINITION_ID} IS NULL OR ${FLUENCY.CAPTION_ID} IS NULL`);
    return new FluencySqlFieldWrapper().addFieldsToSync(query);
  }
}

/**
 * The server format doesn't contain the "known" mark as a number, so it is added here.
 */
export interface FluencyStanding extends ApiFluencyType {
  already_known: number;
}

/**
 * Returns the state of certain items whether or not they are due, known or ever answered
 * correctly. Items without a fluency row are missing from the result, so it can be shorter than
 * the list of IDs.
 */
export class SQLFluencyStandings extends SQL<FluencyStanding> {
  constructor(
    private readonly type: SQLAllFluencyType,
    private readonly ids: readonly number[],
  ) {
    super();
  }

  override getSQL(): SelectBuilder {
    const isCaption = this.type === SQLAllFluencyType.CAPTION;
    const query = this.createSQL()
      .from(TABLES.FLUENCY, FLUENCY.TABLE)
      .field(orZero(FLUENCY.ALREADY_KNOWN), "already_known")
      .where(`${isCaption ? FLUENCY.CAPTION_ID : FLUENCY.DEFINITION_ID} IN (?)`, this.ids);
    return new FluencySqlFieldWrapper().addFieldsToSync(query);
  }
}

/** The captions that were marked as known since this date. */
export class SQLAlreadyKnownCaptions extends SQL<ApiFluencyType> {
  constructor(private readonly date: number) {
    super();
  }

  /**
   * Uses the date of the mark, not of the last answer, so captions that were marked without a quiz
   * are found as well. A NULL date doesn't pass the comparison.
   */
  override getSQL(): SelectBuilder {
    const query = this.createSQL()
      .from(TABLES.FLUENCY, FLUENCY.TABLE)
      .where(`${FLUENCY.ALREADY_KNOWN_DATE} >= ? AND ${FLUENCY.CAPTION_ID} IS NOT NULL`, this.date);
    return new FluencySqlFieldWrapper().addFieldsToSync(query);
  }
}

/** Default values for words that have never been in a quiz. */
class DummyVocabFluencySqlFieldWrapper extends LabelledFields {
  constructor() {
    // Constants take the place of columns, because there is no fluency row to read. `definitionId`
    // and `already_known` come from the query itself.
    const constants: Partial<Record<keyof FluencyType, string>> = {
      id: "NULL",
      l1_correct: "0",
      l1_incorrect: "0",
      l2_correct: "0",
      l2_incorrect: "0",
      due: "0",
      last_answer: "0",
      captionId: "NULL",
    };
    // The cast is needed because `Partial` allows undefined values, which the base class doesn't
    // expect.
    super(constants as Record<string, string>);
  }
}

/**
 * Finds words that are marked as known in the vocabulary and have no fluency row at all. They
 * would be missing from any query that starts from the fluency table.
 */
export class SQLVocabAlreadyKnownDefinitionsNotInFluency extends SQL<FluencyType> {
  constructor(
    private readonly userId?: number,
    private readonly ids?: readonly number[],
  ) {
    super();
  }

  override getSQL(): SelectBuilder {
    // Refers to the vocabulary row of the outer query, so it is only valid inside it. It selects
    // the constant 1 because only the existence of a row counts. Rows of captions have no matching
    // definition ID and so don't affect the result.
    const answers = this.createSQL()
      .from(TABLES.FLUENCY, FLUENCY.TABLE)
      .field("1")
      .where(`${FLUENCY.DEFINITION_ID} = ${VOCAB.DEFINITION_ID}`);
    const query = this.createSQL()
      .from(TABLES.VOCAB, VOCAB.TABLE)
      .field(VOCAB.DEFINITION_ID, "definitionId")
      .field("1", "already_known")
      .where(`${VOCAB.ALREADY_KNOWN} = 1`)
      .where("NOT EXISTS (?)", answers);
    if (this.userId) query.where(`${VOCAB.USER_ID} = ?`, this.userId);
    // Only an omitted list means no limit. An empty one is truthy and still adds the condition.
    if (this.ids) query.where(`${VOCAB.DEFINITION_ID} IN (?)`, this.ids);
    return new DummyVocabFluencySqlFieldWrapper().addFields(query);
  }
}
