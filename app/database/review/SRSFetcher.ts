/*
 * Finds the words and captions that are due for review, and loads them, counts them or draws a
 * random mix. The query for words is built in two steps: a shared part chooses the rows, and the
 * list query adds grouping, order and fields, which the count does without. Captions have one
 * query for every purpose, and it only runs if the quiz settings allow caption questions. The time
 * comes from the clock at the moment of the call and is passed to the queries as a bound value.
 */
import { DateManager } from "@/core/helpers/DateManager";
import type { QuizSettings } from "@/preferences/QuizSettings";
import { CurrentDatabase } from "../CurrentDatabase";
import type { CaptionType } from "../captions/CaptionType";
import { CaptionSqlFieldWrapper } from "../captions/captionQueries";
import type { DefinitionType } from "../definitions/DefinitionType";
import {
  DefinitionLinguisticsJoinWrapper,
  DefinitionSqlFieldWrapper,
  EligibleQuizDefinitionsCondition,
} from "../definitions/definitionQueries";
import { FluencyWithResultsCondition } from "../fluency/fluencyQueries";
import { SQL, SQLCount } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import { SelectBuilder } from "../sql/SelectBuilder";
import { VocabCondition } from "../vocabulary/vocabQueries";

const { CAPTION, DEFINITION, FLUENCY, VOCAB } = ALIAS;

const MOST_WORDS_TOO_FEW = 2;

/** Leaves out captions that are too short for a quiz question, such as single words. */
export class EligibleQuizCaptionsCondition {
  addConditions(query: SelectBuilder): SelectBuilder {
    // Word counts of 2 or more pass whatever the other column holds. With a count of 1, that
    // column must be at least 3.
    return query.where(
      `${CAPTION.WORDS_COUNT} > 1 OR (${CAPTION.WORDS_COUNT} = 1 AND ${CAPTION.UNIQUE_WORDS} > ?)`,
      MOST_WORDS_TOO_FEW,
    );
  }
}

/**
 * The captions that are due for review. If several have the same sentence, only one is returned.
 */
export class SQLReadyForReviewCaptions extends SQL<CaptionType> {
  constructor(private readonly timestamp: number) {
    super();
  }

  override getSQL(): SelectBuilder {
    // Without the IS NULL test, rows that have no mark would be lost, because NULL <> 1 isn't true
    // in SQL. The inner join drops fluency rows without a caption.
    const query = this.createSQL()
      .from(TABLES.FLUENCY, FLUENCY.TABLE)
      .join(TABLES.CAPTION, CAPTION.TABLE, `${FLUENCY.CAPTION_ID} = ${CAPTION.ID}`)
      .where(`${FLUENCY.ALREADY_KNOWN} IS NULL OR ${FLUENCY.ALREADY_KNOWN} <> 1`)
      .where(`${FLUENCY.DUE} <= ?`, this.timestamp)
      .group(CAPTION.HASH)
      .order(FLUENCY.DUE)
      .order(FLUENCY.CAPTION_ID);
    new FluencyWithResultsCondition().addConditions(query);
    new EligibleQuizCaptionsCondition().addConditions(query);
    return new CaptionSqlFieldWrapper().addFields(query);
  }
}

/**
 * The words that are due for review. The query begins with the answers, because few of them are
 * due, while the vocabulary can be large.
 */
export function selectDueDefinitions(timestamp: number, userId?: number): SelectBuilder {
  // Both joins are inner, so a fluency row without a vocabulary entry or a definition drops out.
  // The result isn't grouped yet: a definition can appear several times if it has several matching
  // rows, so a caller has to group or count distinct IDs.
  const query = new SelectBuilder()
    .from(TABLES.FLUENCY, FLUENCY.TABLE)
    .cross_join(TABLES.VOCAB, VOCAB.TABLE, `${FLUENCY.DEFINITION_ID} = ${VOCAB.DEFINITION_ID}`)
    .cross_join(TABLES.DEFINITION, DEFINITION.TABLE, `${FLUENCY.DEFINITION_ID} = ${DEFINITION.ID}`)
    .where(`${FLUENCY.DEFINITION_ID} > 0`)
    .where(`${FLUENCY.DUE} > 0 AND ${FLUENCY.DUE} <= ?`, timestamp);
  new VocabCondition(userId).addConditions(query);
  return new EligibleQuizDefinitionsCondition().addConditions(query);
}

export class SQLReadyForReviewDefinitions extends SQL<DefinitionType> {
  constructor(
    private readonly timestamp: number,
    private readonly userId?: number,
  ) {
    super();
  }

  override getSQL(): SelectBuilder {
    // The grouping is added here and not in the shared part, because with GROUP BY the count would
    // return one row for each definition instead of a total.
    const query = selectDueDefinitions(this.timestamp, this.userId)
      .group(FLUENCY.DEFINITION_ID)
      .order(FLUENCY.DUE)
      .order(FLUENCY.DEFINITION_ID);
    new FluencyWithResultsCondition().addConditions(query);
    new DefinitionLinguisticsJoinWrapper().addJoins(query);
    return new DefinitionSqlFieldWrapper().addFields(query);
  }
}

/** Loads the words and captions that are due for review, most overdue first. */
export class SRSFetcher {
  constructor(private readonly quizSettings: Pick<QuizSettings, "getSettings">) {}

  loadReadyForReviewDefinitions(userId?: number, most?: number): Promise<DefinitionType[]> {
    const query = new SQLReadyForReviewDefinitions(this.getTimestamp(), userId);
    // The comparison with undefined matters: a `most` of 0 is a limit of 0, not a missing limit.
    if (most !== undefined) query.injectSQL((words) => words.limit(most));
    return CurrentDatabase.getList(query.toSqlString());
  }

  async loadReadyForReviewCaptions(): Promise<CaptionType[]> {
    // Checked first, so that the database isn't queried when captions are turned off.
    if (!this.areCaptionsReviewed()) return [];
    const query = new SQLReadyForReviewCaptions(this.getTimestamp());
    return CurrentDatabase.getList(query.toSqlString());
  }

  /** Picks up to `count` of the words and captions that are due, at random. */
  async drawReadyForReview(
    count: number,
    userId?: number,
  ): Promise<{ definitionId: number | null; captionId: number | null }[]> {
    // Read once, so that words and captions are judged by the same moment.
    const now = this.getTimestamp();
    // In a UNION, the first SELECT names the columns. The labels are therefore set here, and the
    // captions below only have to keep the same order: definition first, caption second.
    const due = new SelectBuilder()
      .from(new SQLReadyForReviewDefinitions(now, userId).getSQL())
      .field("id", "definitionId")
      .field("NULL", "captionId");
    const captions = new SelectBuilder()
      .from(new SQLReadyForReviewCaptions(now).getSQL())
      .field("NULL")
      .field("id");
    // This must come before from(due), which renders the builder at once. UNION removes equal
    // rows, but a word and a caption that share the ID 7 stay apart, as (7, NULL) and (NULL, 7).
    if (this.areCaptionsReviewed()) due.union(captions);
    // The outer SELECT makes the random order and the limit apply to the mix. Set on `due` itself,
    // they would be written before the UNION, which SQLite rejects.
    const drawn = new SelectBuilder().from(due).order("RANDOM()").limit(count);
    return CurrentDatabase.getList(drawn.toStatement());
  }

  async countReadyForReviewDefinitions(userId?: number): Promise<number> {
    const query = selectDueDefinitions(this.getTimestamp(), userId);
    new FluencyWithResultsCondition().addConditions(query);
    // DISTINCT counts a definition once even if the joins return it several times, which matches
    // the grouping of the list.
    query.field(`COUNT(DISTINCT ${FLUENCY.DEFINITION_ID})`, "count");
    return (await CurrentDatabase.getValue<{ count: number }>(query.toStatement())) ?? 0;
  }

  async countReadyForReviewCaptions(): Promise<number> {
    if (!this.areCaptionsReviewed()) return 0;
    // Counts with the list's own query, so that a change to its conditions affects both.
    const query = new SQLCount(new SQLReadyForReviewCaptions(this.getTimestamp()));
    return (await CurrentDatabase.getValue(query.toSqlString())) ?? 0;
  }

  /**
   * Each call reads the clock again, so a method that needs one moment for two queries has to keep
   * the result.
   */
  getTimestamp(): number {
    return new DateManager().currentTimestamp();
  }

  /**
   * Loading, drawing and counting captions all depend on this one check, so that they agree with
   * each other.
   */
  private areCaptionsReviewed(): boolean {
    return this.quizSettings.getSettings().isCaptionQuestionsAllowed;
  }
}
