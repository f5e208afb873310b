import { memo } from "react";
import { RoundedButton } from "@/core/ui/buttons/RoundedButton";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { uiText } from "@/i18n/uiText";
import { QuizButtonType } from "@/quiz/events/QuizButtonType";

interface QuizMainButtonProps {
  type: QuizButtonType;
  onPress: () => void;
}

const CONTINUE = uiText("Continue");

const BUTTONS = {
  [QuizButtonType.CANT_SPEAK]: { title: uiText("Can’t speak now"), look: "quiet" },
  [QuizButtonType.CHECK]: { title: uiText("Check"), look: undefined },
  [QuizButtonType.CONTINUE]: { title: CONTINUE, look: undefined },
  [QuizButtonType.CONTINUE_SUCCESS]: { title: CONTINUE, look: "success" },
  [QuizButtonType.CONTINUE_FAIL]: { title: CONTINUE, look: "fail" },
  [QuizButtonType.CONTINUE_WARNING]: { title: CONTINUE, look: "warning" },
  [QuizButtonType.SHOW_DEFINITION]: { title: uiText("Show definition"), look: undefined },
  [QuizButtonType.GOT_IT]: { title: uiText("Ok, got it"), look: undefined },
  [QuizButtonType.DONT_KNOW]: { title: uiText("Don't know"), look: "link" },
} as const;

/** The large button below a question. */
export const QuizMainButton = memo(({ type, onPress }: QuizMainButtonProps) => {
  const styles = useStyles(QuizMainButtonStyles);
  const { title, look } = BUTTONS[type];
  return (
    <RoundedButton
      title={_(title)}
      onPress={onPress}
      style={[styles.button, look && styles[look]]}
      textStyle={[look === "link" && styles.linkTitle, look === "quiet" && styles.quietTitle]}
    />
  );
});

const QuizMainButtonStyles = createStyleSheet(({ colors }) => ({
  button: { height: { XS: 48, S_0: 60, L_744: 64, XXL_1024: 78 } },
  quiet: { backgroundColor: colors.gray30, borderColor: colors.gray30 },
  /** The title is dark, because the button is light in both themes. */
  quietTitle: { color: colors.gray100 },
  success: { backgroundColor: colors.success, borderColor: colors.success },
  fail: { backgroundColor: colors.error, borderColor: colors.error },
  warning: { backgroundColor: colors.warning, borderColor: colors.warning },
  link: {
    width: "auto",
    alignSelf: "center",
    backgroundColor: "transparent",
    borderColor: "transparent",
  },
  linkTitle: { color: colors.gray70Support, fontSize: { S_0: 20, L_744: 23, XXL_1024: 30 } },
}));
