import type { ReactElement } from "react";
import type { QuizEventType } from "@/quiz/events/QuizEventType";
import type { RunningQuiz } from "@/quiz/game/RunningQuiz";
import type { AnswerVariants } from "@/quiz/variants/AnswerVariants";

/** Knows which screen asks which question. A screen with another `key` begins anew. */
export interface QuestionScreens {
  getScreen(event: QuizEventType): ReactElement;
}

/** Where the quiz is put together, the page gets the questions: neither imports the other. */
export type QuestionScreensClass = new (
  game: RunningQuiz,
  variantsPreparator: AnswerVariants,
) => QuestionScreens;
