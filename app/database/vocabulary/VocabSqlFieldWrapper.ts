/*
 * Selects the columns of a vocabulary row under the property names of `VocabType`.
 */
import { LabelledFields } from "../queries/LabelledFields";
import { ALIAS } from "../schema/ALIAS";
import type { VocabType } from "./VocabType";

const { VOCAB } = ALIAS;

/**
 * The `Record` type covers every key of `VocabType`, so a property added there doesn't compile
 * until it has a column here.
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
