/** How well the learner knows one definition or one caption. Times are in seconds since 1970. */
export interface FluencyType {
  /** Null for a word that was marked as already known and has never been in a quiz. */
  id: number | null;
  /** Answers about the transcription. */
  l1_correct: number;
  l1_incorrect: number;
  /** Answers about the written form. */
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
