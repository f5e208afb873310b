/*
 * Finds vocabulary words that are marked as known but have no fluency row, and returns them in the
 * form of fluency rows. The query supplies the definition ID and the mark, and the field wrapper
 * fills in constants for the rest.
 */
import type { FluencyType } from "@/core/shared/FluencyType";
import { LabelledFields } from "../queries/LabelledFields";
import { SQL } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";

const { FLUENCY, VOCAB } = ALIAS;

/** A row in the form of a fluency row, for a word that was never asked. */
class DummyVocabFluencySqlFieldWrapper extends LabelledFields {
  constructor() {
    // `definitionId` and `already_known` are missing here because the query adds them itself.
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
    super(constants as Record<string, string>);
  }
}

export class SQLVocabAlreadyKnownDefinitionsNotInFluency extends SQL {
  constructor(private readonly userId?: number) {
    super();
  }

  override getSQL(): SelectBuilder {
    // The NULL check is essential, because rows of captions may have no definition. In SQL, `7 NOT
    // IN (5, NULL)` is NULL and not true, so a single NULL in this list would leave the whole
    // result empty.
    const asked = this.createSQL()
      .from(TABLES.FLUENCY, FLUENCY.TABLE)
      .field(FLUENCY.DEFINITION_ID)
      .where(`${FLUENCY.DEFINITION_ID} IS NOT NULL AND ${FLUENCY.DEFINITION_ID} <> ''`);
    const query = this.createSQL()
      .from(TABLES.VOCAB, VOCAB.TABLE)
      .field(VOCAB.DEFINITION_ID, "definitionId")
      .field("1", "already_known")
      .where(`${VOCAB.ALREADY_KNOWN} = 1`)
      .where(`${VOCAB.DEFINITION_ID} NOT IN (?)`, asked);
    // Without a user ID, the words of all learners are returned.
    if (this.userId) query.where(`${VOCAB.USER_ID} = ?`, this.userId);
    return new DummyVocabFluencySqlFieldWrapper().addFields(query);
  }
}
