/** How well the learner knows one definition or one caption. Times are in seconds since 1970. */
export interface FluencyType {
  /** Null for a word that was marked as already known and has never been in a quiz. */
  id: number | null;
  /** Answers to questions about the transcription. Some count twice: see `AnswerCounter`. */
  l1_correct: number;
  l1_incorrect: number;
  /** Answers to questions about the written form. Some count twice as well. */
  l2_correct: number;
  l2_incorrect: number;
  /** Null if no review is scheduled, but 0 if `id` is null. */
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
