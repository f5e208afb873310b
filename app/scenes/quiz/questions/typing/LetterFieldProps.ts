import type { LetterTiles } from "@/quiz/answers/typing/LetterTiles";
import type { QuizAnswerType } from "@/quiz/events/QuizAnswerType";

/** A field in which an answer is entered letter by letter. */
export interface LetterFieldProps {
  answer: LetterTiles;
  text: string;
  /** Of each letter; without them nothing is judged yet. */
  verdicts?: readonly QuizAnswerType[];
  disabled?: boolean;
  onChange: (text: string) => void;
}
