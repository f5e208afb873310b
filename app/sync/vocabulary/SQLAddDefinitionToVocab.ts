/*
 * Builds the SQL that stores one word of a learner's vocabulary, filling in defaults for flags
 * that the change leaves out: visible, not added by the learner, and not already known.
 */
import { SQLInserter } from "@/database/queries/SQLInserter";
import { SQLInserterDuplicateBehavior } from "@/database/queries/SQLInserterDuplicateBehavior";
import { TABLES } from "@/database/schema/TABLES";

export interface VocabChange {
  /** Seconds since the epoch. */
  addDate: number;
  userId: number;
  definitionId: number;
  captionId?: number | undefined;
  contentId?: number | undefined;
  isAddedByUser?: boolean;
  isAlreadyKnown?: boolean;
  isVisible?: boolean;
}

/** A learner has one row for each definition: the new one takes the place of the old one. */
export class SQLAddDefinitionToVocab extends SQLInserter {
  constructor(private readonly change: VocabChange) {
    super();
  }

  override getInsertSQL() {
    const { addDate, userId, definitionId, captionId, contentId } = this.change;
    const { isAddedByUser = false, isAlreadyKnown = false, isVisible = true } = this.change;
    // REPLACE removes the old row instead of merging with it. A caption or content ID that is
    // undefined or 0 is left out of the new row, so the old row's value is lost.
    return this.createSQL(SQLInserterDuplicateBehavior.REPLACE)
      .into(TABLES.VOCAB)
      .setFields({
        adddate: addDate,
        addedbyuser: isAddedByUser,
        definition: definitionId,
        isalreadyknown: isAlreadyKnown,
        isvisible: isVisible,
        user: userId,
        ...(captionId && { caption: captionId }),
        ...(contentId && { content: contentId }),
      });
  }
}
