/*
 * Builds the query that loads flashcard sets, narrowed by difficulty or ID if the caller asks for
 * it. The conditions go in first; addCommon then receives the query together with the ID column
 * and the labelled fields.
 */
import { type CommonConditions, SQLRecords } from "../queries/SQLRecords";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";
import { FlashcardSqlFieldWrapper } from "./FlashcardSqlFieldWrapper";

interface FlashcardConditions {
  difficulties?: readonly number[];
  ids?: readonly number[];
}

const { FLASHCARD } = ALIAS;

export class SQLFlashcard extends SQLRecords {
  constructor(
    commonConditions?: CommonConditions,
    private readonly conditions: FlashcardConditions = {},
  ) {
    super(commonConditions);
  }

  override getSQL(): SelectBuilder {
    const { difficulties, ids } = this.conditions;
    const query = this.createSQL().from(TABLES.FLASHCARD, FLASHCARD.TABLE);
    // Only a missing list skips its condition: an empty array is truthy and still filters.
    if (difficulties) query.where(`${FLASHCARD.DIFFICULTY} IN (?)`, difficulties);
    if (ids) query.where(`${FLASHCARD.ID} IN (?)`, ids);
    return this.addCommon(query, FLASHCARD.ID, new FlashcardSqlFieldWrapper());
  }
}
