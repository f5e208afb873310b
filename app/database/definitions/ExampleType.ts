import type { WordType } from "../words/WordType";

/** A sentence that shows how a definition is used. */
export interface ExampleType {
  id: number;
  /** The server's id; the words of the sentence name it. */
  uuid: string;
  order: number;
  translation: string;
  audioId: number | null;
  definitionId: number;
  words?: WordType[];
}
