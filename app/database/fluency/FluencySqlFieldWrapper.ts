/*
 * Maps fluency columns to two row formats: that of the app, through the inherited `addFields`, and
 * that of the server, through `addFieldsToSync`. A query uses one of the two.
 */
import type { FluencyType } from "@/core/shared/FluencyType";
import { LabelledFields } from "../queries/LabelledFields";
import { ALIAS } from "../schema/ALIAS";
import type { SelectBuilder } from "../sql/SelectBuilder";
import type { ApiFluencyType } from "./ApiFluencyType";

const { FLUENCY } = ALIAS;

/**
 * `already_known` is left out because its source differs: the fluency row for captions, the
 * vocabulary for definitions. The query has to add it.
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
 * The server format doesn't allow null for the counters, so a missing one becomes 0.
 */
const orZero = (column: string) => `IFNULL(${column}, 0)`;

/**
 * `entity` and `type` together replace the two ID columns. A row with only caption 7 becomes
 * entity 7 of type "caption", and one with only definition 7 becomes entity 7 of type "word". If
 * both are set, the caption ID is used and the type is "unknown".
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

  addFieldsToSync(query: SelectBuilder): SelectBuilder {
    for (const [label, expression] of Object.entries(FIELDS_TO_SYNC))
      query.field(expression, label);
    return query;
  }
}
