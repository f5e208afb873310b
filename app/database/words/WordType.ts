/** One word of a caption or of an example sentence. Flags are 1 or 0. */
export interface WordType {
  id: number;
  /** 1 if the word is shown without a transcription and can't be looked up, such as punctuation. */
  ignored: number;
  captionId: number | null;
  /** The UUID of the example sentence. */
  exampleId: string | null;
  definitionId: number | null;
  pinyin: string | null;
  simplified: string | null;
  traditional: string | null;
  type: string | null;
  wordId: string;
  /** 1 if the video or audio teaches this word. */
  featured: number;
  noSpace: number;
  ordering: number;
  audioId: number | null;
}
