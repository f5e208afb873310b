/** One word of a caption or of an example sentence. Flags are 1 or 0. */
export interface WordType {
  id: number;
  /** Shown without transcription; a tap on it opens nothing. */
  ignored: number;
  captionId: number | null;
  /** UUID of the example sentence. */
  exampleId: string | null;
  definitionId: number | null;
  pinyin: string | null;
  simplified: string | null;
  traditional: string | null;
  type: string | null;
  wordId: string;
  /** Taught by the content. */
  featured: number;
  noSpace: number;
  ordering: number;
  audioId: number | null;
}
