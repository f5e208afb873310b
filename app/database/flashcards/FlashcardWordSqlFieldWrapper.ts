/*
 * Labels the columns that link a word to a set with the property names of FlashcardWordType.
 */
import { LabelledFields } from "../queries/LabelledFields";
import { ALIAS } from "../schema/ALIAS";
import type { FlashcardWordType } from "./FlashcardType";

const { FLASHCARD_WORD } = ALIAS;

/**
 * A property added to FlashcardWordType won't compile without a column here.
 */
const FIELDS: Record<keyof FlashcardWordType, string> = {
  flashcard_id: FLASHCARD_WORD.FLASHCARD_ID,
  definition_id: FLASHCARD_WORD.DEFINITION_ID,
  date_added: FLASHCARD_WORD.DATE_ADDED,
  order: FLASHCARD_WORD.ORDER,
};

export class FlashcardWordSqlFieldWrapper extends LabelledFields {
  constructor() {
    super(FIELDS);
  }
}
