/** How well the learner knows one definition or one caption. Times are in seconds since 1970. */
export interface FluencyType {
  /** Null for a word that was marked as already known and has never been in a quiz. */
  id: number | null;
  /** Number of answers to questions about the transcription. */
  l1_correct: number;
  l1_incorrect: number;
  /** Number of answers to questions about the written form. */
  l2_correct: number;
  l2_incorrect: number;
  /** Null if no review is scheduled. */
  due: number | null;
  ef?: number | null;
  interval?: number | null;
  iteration?: number | null;
  last_answer: number | null;
  captionId: number | null;
  definitionId: number | null;
  /** 1 or 0. */
  already_known: number;
}
