import type { CaptionType } from "@/database/captions/CaptionType";
import type { DefinitionType } from "@/database/definitions/DefinitionType";

/** A word or a sentence that a quiz may ask for, with what the learner knows of it. */
export interface QuizGameItemType {
  item: DefinitionType | CaptionType;
  /** "definition_12" or "caption_12": the same for all questions about it. */
  uniqueId: string;
  round: number;
  /** Seconds since the epoch, as `lastAnswer`. Null while no review is planned. */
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
