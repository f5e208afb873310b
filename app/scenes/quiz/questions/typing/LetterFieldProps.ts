import type { LetterTiles } from "@/quiz/answers/typing/LetterTiles";
import type { QuizAnswerType } from "@/quiz/events/QuizAnswerType";

/** The props of a field in which the learner enters an answer letter by letter. */
export interface LetterFieldProps {
  answer: LetterTiles;
  text: string;
  /** The result for each letter. Undefined until the answer is checked. */
  verdicts?: readonly QuizAnswerType[];
  disabled?: boolean;
  onChange: (text: string) => void;
}
