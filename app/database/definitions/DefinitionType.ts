import type { CaptionType } from "../captions/CaptionType";
import type { WordType } from "../words/WordType";

/** One meaning of a word. Flags are 1 or 0. */
export interface DefinitionType {
  id: number;
  pinyin: string | null;
  simplified: string | null;
  traditional: string | null;
  translation: string | null;
  extra: string | null;
  gender: string | null;
  useExamples: number;
  hasExamples: number;
  audioId: number | null;
  partOfSpeech?: string | null;
  quantity?: string | null;
  style?: string | null;
  tense?: string | null;
  person?: string | null;
  examples?: ExampleType[];
  captions?: CaptionType[];
}

/** A sentence that shows how a definition is used. */
export interface ExampleType {
  id: number;
  /** The server's ID, which the words of the sentence refer to. */
  uuid: string;
  order: number;
  translation: string;
  audioId: number | null;
  definitionId: number;
  words?: WordType[];
}
