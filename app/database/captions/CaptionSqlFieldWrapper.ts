/*
 * Supplies the caption columns under the property names of CaptionType, with the labelling left to
 * LabelledFields.
 */
import { LabelledFields } from "../queries/LabelledFields";
import { ALIAS } from "../schema/ALIAS";
import type { CaptionType } from "./CaptionType";

const { CAPTION } = ALIAS;

/**
 * The Record type makes a new caption property without a column a type error. Words are left out
 * because CaptionsFetcher loads them separately.
 */
const FIELDS: Record<keyof Omit<CaptionType, "words">, string> = {
  id: CAPTION.ID,
  contentId: CAPTION.CONTENT_ID,
  startTime: CAPTION.START_TIME,
  stopTime: CAPTION.STOP_TIME,
  translation: CAPTION.TRANSLATION,
  wordsCount: CAPTION.WORDS_COUNT,
  uniqueCount: CAPTION.UNIQUE_WORDS,
  hash: CAPTION.HASH,
  downloaded: CAPTION.IS_DOWNLOADED,
  audioId: CAPTION.AUDIO_ID,
};

export class CaptionSqlFieldWrapper extends LabelledFields {
  constructor() {
    super(FIELDS);
  }
}
