import type { CaptionType } from "@/database/captions/CaptionType";
import type { DefinitionType, ExampleType } from "@/database/definitions/DefinitionType";
import type { QuizAnswerType } from "./QuizAnswerType";
import type { QuizEventRoundType } from "./QuizEventRoundType";
import type { QuizEventSection } from "./QuizEventSection";
import type { QuizEventStatus } from "./QuizEventStatus";
import type { QuizGameItemType } from "./QuizGameItemType";

/**
 * One step of a quiz: a question or a card, about a word (`definition`) or a sentence (`caption`).
 * A running quiz finds it by identity, so a copy is another step.
 */
export interface QuizEventType {
  /** The expected answer. */
  answer: string;
  answerResult: QuizAnswerType;
  definition?: DefinitionType;
  caption?: CaptionType;
  /** Missing where the step was made from a single record. */
  item?: QuizGameItemType;
  /** See `QUIZ_CONSTANTS`. */
  round: number;
  status: QuizEventStatus;
  section: QuizEventSection;
  /** Shown with the question. */
  sentences: (ExampleType | CaptionType)[];
  type: QuizEventRoundType;
  /** What the learner typed last; the correction shows it. */
  previousAnswer?: string;
}
