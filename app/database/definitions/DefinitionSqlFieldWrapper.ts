/*
 * Names the columns that a definition query returns, with or without the names of grammatical
 * properties. Those names come from other tables, so they are kept in a list of their own.
 */
import { LabelledFields } from "../queries/LabelledFields";
import { ALIAS } from "../schema/ALIAS";
import type { DefinitionType } from "./DefinitionType";

const { DEFINITION, LINGUISTIC } = ALIAS;

const LINGUISTIC_FIELDS = {
  partOfSpeech: LINGUISTIC.PART_OF_SPEECH.NAME,
  quantity: LINGUISTIC.QUANTITY.NAME,
  style: LINGUISTIC.STYLE.NAME,
  tense: LINGUISTIC.TENSE.NAME,
  person: LINGUISTIC.PERSON.NAME,
};
/**
 * Properties that `FIELDS` leaves out: the grammatical names are optional, and examples and
 * captions aren't columns of this query.
 */
type Attached = "examples" | "captions" | keyof typeof LINGUISTIC_FIELDS;

const FIELDS: Record<keyof Omit<DefinitionType, Attached>, string> = {
  id: DEFINITION.ID,
  pinyin: DEFINITION.PINYIN,
  simplified: DEFINITION.SIMPLIFIED,
  traditional: DEFINITION.TRADITIONAL,
  translation: DEFINITION.TRANSLATION,
  extra: DEFINITION.EXTRA,
  gender: DEFINITION.GENDER,
  useExamples: DEFINITION.USE_EXAMPLES,
  hasExamples: DEFINITION.HAS_EXAMPLES,
  audioId: DEFINITION.AUDIO_ID,
};

/** With linguistic names the query needs the joins of `DefinitionLinguisticsJoinWrapper`. */
export class DefinitionSqlFieldWrapper extends LabelledFields {
  /**
   * Pass false for a query without the joins, or it would refer to tables that it doesn't read.
   */
  constructor(isUseLinguisticData = true) {
    super(isUseLinguisticData ? { ...FIELDS, ...LINGUISTIC_FIELDS } : FIELDS);
  }
}
