import { View } from "react-native";
import { QuizAnswerType } from "@/quiz/events/QuizAnswerType";
import { AccentTooltip } from "./AccentTooltip";
import { KernedBlocks } from "./KernedBlocks";
import { KernedInputs } from "./KernedInputs";
import type { LetterFieldProps } from "./LetterFieldProps";
import { useLetterGrid } from "./useLetterGrid";

interface KernedTextFieldProps extends Omit<LetterFieldProps, "verdicts"> {
  /** The right answer, which is shown if the learner's accents are wrong. */
  word: string;
  isJudged: boolean;
  /** Shows letters to tap instead of the device's keyboard. */
  useCustomKeyboard: boolean;
  isUseBiggerFontSize: boolean;
}

const WHOLE_WIDTH = { width: "100%" } as const;

/** A field for an answer that is entered and checked letter by letter. */
export const KernedTextField = (props: KernedTextFieldProps) => {
  const { word, isJudged, useCustomKeyboard, isUseBiggerFontSize, ...field } = props;
  const { answer, text, disabled } = field;
  const { offsetOf } = useLetterGrid(answer);
  const verdicts = isJudged ? answer.judge(text) : undefined;
  const accents = isJudged && disabled ? answer.getAccentMistakes(text) : [];
  const firstAccent = answer.tiles.findIndex(
    ({ letterIndex }) =>
      letterIndex !== undefined && verdicts?.[letterIndex] === QuizAnswerType.PARTIALLY_CORRECT,
  );

  return (
    <View style={WHOLE_WIDTH}>
      {useCustomKeyboard ? (
        <KernedBlocks {...field} verdicts={verdicts} isUseBiggerFontSize={isUseBiggerFontSize} />
      ) : (
        <KernedInputs {...field} verdicts={verdicts} />
      )}
      {accents.length > 0 && (
        <AccentTooltip accents={accents} word={word} arrowOffset={offsetOf(firstAccent)} />
      )}
    </View>
  );
};
