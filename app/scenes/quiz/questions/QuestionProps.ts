import type { QuizEventType } from "@/quiz/events/QuizEventType";
import type { RunningQuiz } from "@/quiz/game/RunningQuiz";
import type { AnswerVariants } from "@/quiz/variants/AnswerVariants";

/** What each question gets. Another event is another question: it begins anew. */
export interface QuestionProps {
  event: QuizEventType;
  game: RunningQuiz;
  variants: AnswerVariants;
}
