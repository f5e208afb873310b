import { View } from "react-native";
import { StringHelper } from "@/core/helpers/StringHelper";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { useStableCallback } from "@/scenes/shared/hooks/useStableCallback";
import { useKeepVisible } from "../frame/QuestionFrame";
import { useHardwareKeys } from "../frame/useHardwareKeys";
import { LetterArea } from "./LetterArea";
import type { LetterFieldProps } from "./LetterFieldProps";
import { QuizKeyboard } from "./QuizKeyboard";

interface KernedBlocksProps extends LetterFieldProps {
  isUseBiggerFontSize: boolean;
}

/** A plain key also stands for a letter with an accent, because few keyboards have all letters. */
const isWithoutAccent = (key: string) => (letter: string) =>
  StringHelper.removeAccents(letter) === key.toLowerCase();

/** The learner taps the letters of the answer, or types them on a hardware keyboard. */
export const KernedBlocks = (props: KernedBlocksProps) => {
  const { answer, text, verdicts, disabled, onChange } = props;
  const styles = useStyles(KernedBlocksStyles);
  const keepVisible = useKeepVisible();
  const keys = answer.getKeys();

  const change = (next: string) => {
    if (next !== text) onChange(next);
  };
  const put = useStableCallback((letter: string) => change(answer.put(text, letter)));
  const removeLast = useStableCallback(() => change(answer.removeLast(text)));
  useHardwareKeys((key) => {
    if (disabled) return;
    if (key === "Backspace") removeLast();
    const letter = keys.find((one) => one === key.toLowerCase()) ?? keys.find(isWithoutAccent(key));
    if (letter) put(letter);
  });

  return (
    <View style={styles.field}>
      <View accessible role="group" aria-live="polite" aria-label={`${_("Your answer")}: ${text}`}>
        <LetterArea
          answer={answer}
          text={text}
          verdicts={verdicts}
          cursor={disabled ? undefined : answer.findOpenPlace(text)}
        />
      </View>
      {!disabled && (
        <View ref={keepVisible} collapsable={false}>
          <QuizKeyboard
            characters={keys}
            isUseBiggerFontSize={props.isUseBiggerFontSize}
            onKeyPress={put}
            onBackspace={removeLast}
          />
        </View>
      )}
    </View>
  );
};

const KernedBlocksStyles = createStyleSheet(() => ({
  field: { gap: { XS: 6, S_0: 20, L_744: 30, XXL_1024: 50 } },
}));
