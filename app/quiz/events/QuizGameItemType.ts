import type { CaptionType } from "@/database/captions/CaptionType";
import type { DefinitionType } from "@/database/definitions/DefinitionType";

/** A word or sentence that a quiz can ask for, with the learner's progress. */
export interface QuizGameItemType {
  item: DefinitionType | CaptionType;
  /** For example "definition_12" or "caption_12". */
  uniqueId: string;
  round: number;
  /** In seconds since 1970, like `lastAnswer`. Null if no review is scheduled. */
  due: number | null;
  /** Easiness factor. */
  EF: number;
  interval: number;
  iteration: number;
  /** Answers about the transcription. */
  l1Correct: number;
  l1Incorrect: number;
  /** Answers about the written form. */
  l2Correct: number;
  l2Incorrect: number;
  lastAnswer: number | null;
  fluencyId?: number | null;
  isNew: boolean;
  isUnderstood: boolean;
  isAlreadyKnown: boolean;
}
