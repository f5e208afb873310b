/*
 * Names the columns of an example sentence. The words are left out because they aren't a column;
 * `translation` is read from the example's text column.
 */
import { LabelledFields } from "../queries/LabelledFields";
import { ALIAS } from "../schema/ALIAS";
import type { ExampleType } from "./ExampleType";

const { EXAMPLE } = ALIAS;

const FIELDS: Record<keyof Omit<ExampleType, "words">, string> = {
  id: EXAMPLE.ID,
  uuid: EXAMPLE.UUID,
  order: EXAMPLE.ORDER,
  translation: EXAMPLE.TEXT,
  audioId: EXAMPLE.AUDIO_ID,
  definitionId: EXAMPLE.DEFINITION_ID,
};

export class ExampleSqlFieldWrapper extends LabelledFields {
  constructor() {
    super(FIELDS);
  }
}
