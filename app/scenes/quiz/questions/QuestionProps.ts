import type { QuizEventType } from "@/quiz/events/QuizEventType";
import type { RunningQuiz } from "@/quiz/game/RunningQuiz";
import type { AnswerVariants } from "@/quiz/variants/AnswerVariants";

/** The props of all questions. Each event gets a new component, so the props never change. */
export interface QuestionProps {
  event: QuizEventType;
  game: RunningQuiz;
  variants: AnswerVariants;
}
