/** How well the learner knows a word or a caption, as the server receives it. */
export interface ApiFluencyType {
  l1_correct_quiz: number;
  l1_incorrect_quiz: number;
  l2_correct_quiz: number;
  l2_incorrect_quiz: number;
  EF: number | null;
  already_known_date: number | null;
  interval: number | null;
  /** Null in the database: `FluencySyncPreparator` sets it before the upload. */
  understood: boolean | null;
  iteration: number | null;
  due: number | null;
  last_answer: number | null;
  entity: number;
  type: "caption" | "word" | "unknown";
}

export interface ApiAlreadyKnownCaptionType {
  id: number;
  last_updated: number;
}
