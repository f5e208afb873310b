import { _ } from "@/i18n/_";
import { QuizAnswerType } from "@/quiz/events/QuizAnswerType";
import { ColoredTextField } from "./ColoredTextField";
import { WarningDummyText } from "./WarningDummyText";

interface WrittenAnswerProps {
  correctAnswer: string;
  text: string;
  verdict: QuizAnswerType;
  disabled: boolean;
  onChange: (text: string) => void;
}

/**
 * A text field for a whole word. If only accents are wrong, marks the letters with these accents.
 */
export const WrittenAnswer = ({ correctAnswer, ...field }: WrittenAnswerProps) =>
  field.verdict === QuizAnswerType.WARNING ? (
    <WarningDummyText correctAnswer={correctAnswer} userAnswer={field.text} />
  ) : (
    <ColoredTextField {...field} placeholder={_("Type answer")} autoFocus />
  );
