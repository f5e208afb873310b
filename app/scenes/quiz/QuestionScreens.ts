import type { ReactElement } from "react";
import type { QuizEventType } from "@/quiz/events/QuizEventType";
import type { RunningQuiz } from "@/quiz/game/RunningQuiz";
import type { AnswerVariants } from "@/quiz/variants/AnswerVariants";

/** Creates the screens of a quiz. Each has its own `key`, so that it starts without any state. */
export interface QuestionScreens {
  getScreen(event: QuizEventType): ReactElement;
}

/**
 * `QuizStack` passes this class to `QuizPage`, so that the page doesn't have to import the
 * questions.
 */
export type QuestionScreensClass = new (
  game: RunningQuiz,
  variantsPreparator: AnswerVariants,
) => QuestionScreens;
