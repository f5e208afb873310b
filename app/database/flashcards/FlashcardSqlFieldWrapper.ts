/*
 * Labels the columns of a flashcard set with the property names of FlashcardType.
 */
import { LabelledFields, textField } from "../queries/LabelledFields";
import { ALIAS } from "../schema/ALIAS";
import { VALUES } from "../schema/VALUES";
import type { FlashcardType } from "./FlashcardType";

const { FLASHCARD } = ALIAS;

/**
 * The Record type demands an entry for each property, even optional ones. Only words is left out,
 * as another query loads it.
 */
const FIELDS: Record<keyof Omit<FlashcardType, "words">, string> = {
  id: FLASHCARD.ID,
  title: FLASHCARD.NAME,
  description: FLASHCARD.DESCRIPTION,
  difficulty: FLASHCARD.DIFFICULTY,
  wordsCount: FLASHCARD.WORDS_COUNT,
  isOfficial: FLASHCARD.IS_OFFICIAL,
  entityType: textField(VALUES.FLASHCARD),
  published: FLASHCARD.PUBLISHED,
};

export class FlashcardSqlFieldWrapper extends LabelledFields {
  constructor() {
    super(FIELDS);
  }
}
