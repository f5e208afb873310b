import { useState } from "react";
import { TextInput, View } from "react-native";
import { QVSvgCheck } from "@/core/ui/icons/QVSvgCheck";
import { QVSvgCross } from "@/core/ui/icons/QVSvgCross";
import { createStyleSheet, useStyles, useTheme } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { QuizAnswerType } from "@/quiz/events/QuizAnswerType";
import { useKeepVisible, useSubmitAnswer } from "../frame/QuestionFrame";
import { TYPING_PROPS } from "./TYPING_PROPS";
import { useFieldForKeys } from "./useFieldForKeys";

interface ColoredTextFieldProps {
  text: string;
  verdict: QuizAnswerType;
  placeholder: string;
  disabled?: boolean;
  autoFocus?: boolean;
  onChange: (text: string) => void;
}

const { INCORRECT, NONE } = QuizAnswerType;

/** A text field for the whole answer. Its color and an icon show whether the answer is right. */
export const ColoredTextField = (props: ColoredTextFieldProps) => {
  const { text, verdict, placeholder, disabled, autoFocus, onChange } = props;
  const styles = useStyles(ColoredTextFieldStyles);
  const { colors } = useTheme();
  const keepVisible = useKeepVisible();
  const [isFocused, setIsFocused] = useState(false);
  const isJudged = verdict !== NONE;
  const isWrong = verdict === INCORRECT;
  const Icon = isWrong ? QVSvgCross : QVSvgCheck;

  return (
    <View
      ref={isFocused && !disabled ? keepVisible : undefined}
      collapsable={false}
      style={styles.row}
    >
      <TextInput
        {...TYPING_PROPS}
        ref={useFieldForKeys(text.length)}
        aria-label={_("Your answer")}
        autoFocus={autoFocus}
        editable={!disabled}
        value={text}
        placeholder={placeholder}
        placeholderTextColor={colors.textSecondary}
        onChangeText={onChange}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        onSubmitEditing={useSubmitAnswer()}
        style={[
          styles.field,
          isJudged && styles.judged,
          isJudged && (isWrong ? styles.wrong : styles.right),
        ]}
      />
      {isJudged && (
        <View
          accessible
          role="img"
          aria-label={isWrong ? _("Incorrect") : _("Correct")}
          style={styles.mark}
        >
          <Icon color="#fff" style={styles.icon} />
        </View>
      )}
    </View>
  );
};

const ColoredTextFieldStyles = createStyleSheet(({ colors, fonts }) => ({
  row: { width: "100%", justifyContent: "center" },
  field: {
    width: "100%",
    minHeight: { XS: 44, S_0: 52, L_744: 64, XXL_1024: 84 },
    paddingVertical: 0,
    paddingHorizontal: 44,
    borderWidth: 1,
    borderColor: colors.gray50,
    borderRadius: 10,
    color: colors.text,
    fontSize: { S_0: 20, L_744: 26, XXL_1024: 36 },
    textAlign: "center",
    outlineWidth: 0,
    outlineStyle: "solid",
  },
  judged: { color: "#fff", fontWeight: fonts.weight.semiBold },
  right: { borderColor: colors.success, backgroundColor: colors.success },
  wrong: { borderColor: colors.error, backgroundColor: colors.error },
  mark: { position: "absolute", right: 14, pointerEvents: "none" },
  icon: { width: { S_0: 20, L_744: 26 }, height: { S_0: 20, L_744: 26 } },
}));
