import type { CaptionType } from "@/database/captions/CaptionType";
import type { DefinitionType, ExampleType } from "@/database/definitions/DefinitionType";
import type { QuizAnswerType } from "./QuizAnswerType";
import type { QuizEventRoundType } from "./QuizEventRoundType";
import type { QuizEventSection } from "./QuizEventSection";
import type { QuizEventStatus } from "./QuizEventStatus";
import type { QuizGameItemType } from "./QuizGameItemType";

/**
 * One step of a quiz: a question or a card, about a word (`definition`) or a sentence (`caption`).
 * A running quiz compares events by identity, so a copy is a different event.
 */
export interface QuizEventType {
  /** The expected answer. */
  answer: string;
  answerResult: QuizAnswerType;
  definition?: DefinitionType;
  caption?: CaptionType;
  /** Not set if the event was created from a definition or caption alone. */
  item?: QuizGameItemType;
  /** See `QUIZ_CONSTANTS`. */
  round: number;
  status: QuizEventStatus;
  section: QuizEventSection;
  /** The sentences that are shown with a word. */
  sentences: (ExampleType | CaptionType)[];
  type: QuizEventRoundType;
  /** The learner's last input, which is shown together with the right answer. */
  previousAnswer?: string;
}
