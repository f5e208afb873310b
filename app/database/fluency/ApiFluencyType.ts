/** A fluency row as it goes to the server. */
export interface ApiFluencyType {
  l1_correct_quiz: number;
  l1_incorrect_quiz: number;
  l2_correct_quiz: number;
  l2_incorrect_quiz: number;
  EF: number | null;
  already_known_date: number | null;
  interval: number | null;
  /** Filled before the upload. */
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
