/*
 * Builds the query for the fluency of definitions or captions. The type decides which ID column is
 * checked and where the "known" mark comes from. The other arguments narrow the result: to items
 * with right answers, to one learner's vocabulary or to certain IDs.
 */
import { SQL } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import { FluencySqlFieldWrapper } from "./FluencySqlFieldWrapper";
import { FluencyWithResultsCondition } from "./FluencyWithResultsCondition";

export enum SQLAllFluencyType {
  ALL = "SQLAllFluencyTypeALL",
  DEFINITION = "SQLAllFluencyTypeDEFINITION",
  CAPTION = "SQLAllFluencyTypeCAPTION",
}

const { FLUENCY, VOCAB } = ALIAS;

/** Rows of definitions take the "known" mark from the vocabulary, rows of captions have their own. */
export class SQLAllFluency extends SQL {
  constructor(
    private readonly type = SQLAllFluencyType.ALL,
    private readonly isOnlyWithResults = true,
    private readonly userId?: number,
    private readonly ids: readonly number[] = [],
  ) {
    super();
  }

  override getSQL(): SelectBuilder {
    // Captions are the special case. Any other type reads the definition column and joins the
    // vocabulary.
    const isCaption = this.type === SQLAllFluencyType.CAPTION;
    const query = this.createSQL().from(TABLES.FLUENCY, FLUENCY.TABLE);
    this.addItemCondition(query, isCaption ? FLUENCY.CAPTION_ID : FLUENCY.DEFINITION_ID);
    if (!isCaption) this.addVocabulary(query);
    if (this.isOnlyWithResults) new FluencyWithResultsCondition().addConditions(query);
    const known = isCaption ? FLUENCY.ALREADY_KNOWN : VOCAB.ALREADY_KNOWN;
    // A word without a vocabulary row has NULL here, which counts as not known.
    query.field(`IFNULL(${known}, 0)`, "already_known");
    return new FluencySqlFieldWrapper().addFields(query);
  }

  /**
   * An empty list means no limit, so callers with nothing to look up mustn't run this query. The
   * other branch drops rows of the other kind, whose ID is missing or blank.
   */
  private addItemCondition(query: SelectBuilder, column: string): void {
    if (this.ids.length > 0) query.where(`${column} IN (?)`, this.ids);
    else query.where(`${column} IS NOT NULL AND TRIM(${column}) <> ''`);
  }

  private addVocabulary(query: SelectBuilder): void {
    query.left_join(TABLES.VOCAB, VOCAB.TABLE, `${FLUENCY.DEFINITION_ID} = ${VOCAB.DEFINITION_ID}`);
    // The NULL check keeps words that have no vocabulary row, which the left join would otherwise
    // have kept in vain. For user 3, rows of user 3 and rows without a vocabulary entry stay, and
    // rows of user 4 go.
    if (this.userId) query.where(`${VOCAB.USER_ID} = ? OR ${VOCAB.USER_ID} IS NULL`, this.userId);
  }
}
