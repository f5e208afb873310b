/*
 * Pairs each property of WordType with a column name from ALIAS.WORD and passes the pairs to
 * LabelledFields. Because of the Record type, a property added to WordType doesn't compile until
 * it has a column here.
 */
import { LabelledFields } from "../queries/LabelledFields";
import { ALIAS } from "../schema/ALIAS";
import type { WordType } from "./WordType";

const { WORD } = ALIAS;

const FIELDS: Record<keyof WordType, string> = {
  id: WORD.ID,
  ignored: WORD.IS_IGNORED,
  captionId: WORD.CAPTION_ID,
  exampleId: WORD.EXAMPLE_ID,
  definitionId: WORD.DEFINITION_ID,
  pinyin: WORD.PINYIN,
  simplified: WORD.SIMPLIFIED,
  traditional: WORD.TRADITIONAL,
  type: WORD.TYPE,
  wordId: WORD.WORD_ID,
  featured: WORD.IS_FEATURED,
  noSpace: WORD.IS_NO_SPACE,
  ordering: WORD.ORDER,
  audioId: WORD.AUDIO_ID,
};

export class WordSqlFieldWrapper extends LabelledFields {
  constructor() {
    super(FIELDS);
  }
}
