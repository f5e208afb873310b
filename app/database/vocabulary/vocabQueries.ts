/*
 * Holds the vocabulary queries together with the parts that they share. Each query class keeps its
 * parameters and builds its statement only in `getSQL`, where small helpers add fields, joins and
 * conditions to one builder. The type argument of `SQL` describes a result row, so the selected
 * names have to agree with it. Queries for lists and counts use the same two filters, which keeps
 * their results consistent with each other.
 */
import { EligibleQuizDefinitionsCondition } from "../definitions/definitionQueries";
import { LabelledFields, SQL } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import type { VocabType } from "./VocabType";

const { DEFINITION, VOCAB } = ALIAS;

/**
 * A new property of `VocabType` needs an entry here, or this doesn't compile.
 */
const FIELDS: Record<keyof VocabType, string> = {
  id: VOCAB.ID,
  captionId: VOCAB.CAPTION_ID,
  contentId: VOCAB.CONTENT_ID,
  userId: VOCAB.USER_ID,
  definitionId: VOCAB.DEFINITION_ID,
  isAddedByUser: VOCAB.ADDED_BY_USER,
  isAlreadyKnown: VOCAB.ALREADY_KNOWN,
  isVisible: VOCAB.VISIBLE,
  addDate: VOCAB.ADD_DATE,
};

export class VocabSqlFieldWrapper extends LabelledFields {
  constructor() {
    super(FIELDS);
  }
}

/**
 * Selects the words that are already known, or those in the vocabulary. Without a user ID, it
 * selects the words of all learners.
 */
export class VocabCondition {
  constructor(
    private readonly userId?: number,
    private readonly isAlreadyKnown = false,
    private readonly contentId?: number,
  ) {}

  addConditions(query: SelectBuilder): SelectBuilder {
    // Tests for a truthy value, so 0 acts like a missing ID and the query then covers all
    // learners.
    if (this.userId) query.where(`${VOCAB.USER_ID} = ?`, this.userId);
    // Visibility matters only for words that aren't known. A row with known 1 and visible 0 is
    // still a known word, while one with 0 and 0 was removed and matches neither case.
    if (this.isAlreadyKnown) query.where(`${VOCAB.ALREADY_KNOWN} = 1`);
    else query.where(`${VOCAB.ALREADY_KNOWN} = 0 AND ${VOCAB.VISIBLE} = 1`);
    if (this.contentId) query.where(`${VOCAB.CONTENT_ID} = ?`, this.contentId);
    return query;
  }
}

/** Leaves out words that quizzes can't ask for. */
export class VocabPlayableDefinitionsConditions {
  /**
   * Changes the given builder and also returns the result. The callers here ignore the return
   * value and go on with their own builder.
   */
  addConditions(query: SelectBuilder): SelectBuilder {
    // Each vocabulary row is matched to its definition by ID, which makes the definition's columns
    // available to conditions.
    query.join(TABLES.DEFINITION, DEFINITION.TABLE, `${DEFINITION.ID} = ${VOCAB.DEFINITION_ID}`);
    return new EligibleQuizDefinitionsCondition().addConditions(query);
  }
}

export class SQLVocabByIDs extends SQL<VocabType> {
  constructor(
    private readonly userId: number,
    private readonly vocabIDs: readonly number[],
  ) {
    super();
  }

  override getSQL(): SelectBuilder {
    // The whole list is bound to a single placeholder. No order is set, so rows needn't come back
    // in the order of the IDs.
    const query = this.createSQL()
      .from(TABLES.VOCAB, ALIAS.VOCAB.TABLE)
      .where(`${ALIAS.VOCAB.ID} IN (?)`, this.vocabIDs);
    // Limits the rows to this learner's visible words that aren't known. An ID of another learner
    // therefore gives no row.
    new VocabCondition(this.userId).addConditions(query);
    return new VocabSqlFieldWrapper().addFields(query);
  }
}

export class SQLVocabByDefinitionId extends SQL<VocabType> {
  constructor(
    private readonly userId: number,
    private readonly definitionId: number,
  ) {
    super();
  }

  override getSQL(): SelectBuilder {
    // Looks at neither the known nor the visible flag, so that a learner's row is found in
    // whatever state it is.
    const query = this.createSQL()
      .from(TABLES.VOCAB, VOCAB.TABLE)
      .where(`${VOCAB.DEFINITION_ID} = ?`, this.definitionId)
      .where(`${VOCAB.USER_ID} = ?`, this.userId)
      .limit(1);
    return new VocabSqlFieldWrapper().addFields(query);
  }
}

/** All words that were added or changed since this date, including known and removed ones. */
export class SQLVocabFromDate extends SQL<VocabType> {
  constructor(
    private readonly userId: number,
    private readonly date: number,
  ) {
    super();
  }

  override getSQL(): SelectBuilder {
    // The comparison includes the date itself: with a date of 500, a row added at 500 is returned.
    // `VocabCondition` isn't used, because it would drop known or removed words.
    const query = this.createSQL()
      .from(TABLES.VOCAB, VOCAB.TABLE)
      .where(`${VOCAB.ADD_DATE} >= ?`, this.date)
      .where(`${VOCAB.USER_ID} = ?`, this.userId);
    return new VocabSqlFieldWrapper().addFields(query);
  }
}

/** The definition IDs of the learner's words, newest first. */
export class SQLVocabDefinitionsIDs extends SQL<{ id: number }> {
  constructor(
    private readonly userId?: number,
    private readonly contentId?: number,
    private readonly captionId?: number,
    private readonly isAlreadyKnown = false,
  ) {
    super();
  }

  override getSQL(): SelectBuilder {
    // The alias has to be `id` to match the row type. It names the definition's ID, not that of
    // the vocabulary row. Sorting by row ID settles the order of words with equal dates, so a
    // limit cuts at the same place each time.
    const query = this.createSQL()
      .from(TABLES.VOCAB, VOCAB.TABLE)
      .field(VOCAB.DEFINITION_ID, "id")
      .order(VOCAB.ADD_DATE, false)
      .order(VOCAB.ID);
    new VocabPlayableDefinitionsConditions().addConditions(query);
    // The constructor takes the content ID before the known flag, but `VocabCondition` takes them
    // the other way round.
    new VocabCondition(this.userId, this.isAlreadyKnown, this.contentId).addConditions(query);
    // A caption ID narrows the list further. Like the other IDs, it has no effect if it is 0.
    return this.captionId ? query.where(`${VOCAB.CAPTION_ID} = ?`, this.captionId) : query;
  }
}

/**
 * Callers skip unused filters by passing `undefined`, so keep the order of the parameters. For
 * example, `(7, undefined, undefined, 12)` counts definition 12 for learner 7.
 */
export class SQLVocabDefinitionsCount extends SQL<{ count: number }> {
  constructor(
    private readonly userId?: number,
    private readonly contentId?: number,
    private readonly captionId?: number,
    private readonly definitionId?: number,
    private readonly isAlreadyKnown = false,
  ) {
    super();
  }

  override getSQL(): SelectBuilder {
    // The alias matches the `count` of the row type. There is no grouping, so the result is one
    // row, with 0 if nothing matches.
    const query = this.createSQL()
      .from(TABLES.VOCAB, VOCAB.TABLE)
      .field(`COUNT(${VOCAB.ID})`, "count");
    new VocabPlayableDefinitionsConditions().addConditions(query);
    new VocabCondition(this.userId, this.isAlreadyKnown, this.contentId).addConditions(query);
    if (this.captionId) query.where(`${VOCAB.CAPTION_ID} = ?`, this.captionId);
    if (this.definitionId) query.where(`${VOCAB.DEFINITION_ID} = ?`, this.definitionId);
    return query;
  }
}
