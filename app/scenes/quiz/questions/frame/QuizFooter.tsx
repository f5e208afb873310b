import type { ReactNode } from "react";
import { View } from "react-native";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { uiText } from "@/i18n/uiText";
import { QuizButtonType } from "@/quiz/events/QuizButtonType";
import { LiveRegion } from "@/scenes/shared/text/LiveRegion";
import { DoublePressGuard } from "./DoublePressGuard";
import { QuizMainButton } from "./QuizMainButton";

export interface QuizFooterProps {
  buttonType?: QuizButtonType;
  /** Shown above the main button, or next to it if there is little height. */
  overButtonElement?: ReactNode;
  /** Whether the background has a different color for right and wrong answers. */
  useResultColor?: boolean;
}

const GROUNDS: Partial<Record<QuizButtonType, "fail" | "success" | "warning">> = {
  [QuizButtonType.CONTINUE_FAIL]: "fail",
  [QuizButtonType.CONTINUE_SUCCESS]: "success",
  [QuizButtonType.CONTINUE_WARNING]: "warning",
};

const VERDICTS: Partial<Record<QuizButtonType, string>> = {
  [QuizButtonType.CONTINUE_FAIL]: uiText("Incorrect"),
  [QuizButtonType.CONTINUE_SUCCESS]: uiText("Correct"),
};

/** The part below the question, which doesn't scroll. */
export const QuizFooter = (props: QuizFooterProps & { onPress: () => void }) => {
  const { buttonType = QuizButtonType.DONT_KNOW } = props;
  const styles = useStyles(QuizFooterStyles);
  const verdict = VERDICTS[buttonType];
  const ground = props.useResultColor && GROUNDS[buttonType];
  return (
    <View style={[styles.footer, ground && styles[ground]]}>
      <LiveRegion text={verdict ? _(verdict) : ""} />
      <View style={styles.overButton}>{props.overButtonElement}</View>
      <View style={styles.button}>
        <QuizMainButton type={buttonType} onPress={props.onPress} />
        <DoublePressGuard key={buttonType} />
      </View>
    </View>
  );
};

const QuizFooterStyles = createStyleSheet(({ colors }) => ({
  footer: {
    flexDirection: { XS: "row", S_0: "column" },
    alignItems: { XS: "center", S_0: "stretch" },
    paddingTop: { XS: 4, S_0: 8 },
    paddingBottom: { XS: 4, S_0: 12, L_744: 24 },
    paddingHorizontal: { S_0: 16, L_744: 80, XXL_1024: 160 },
  },
  overButton: { flexShrink: { XS: 1, S_0: 0 } },
  button: { flexGrow: { XS: 1, S_0: 0 }, flexBasis: { XS: "40%", S_0: "auto" } },
  fail: { backgroundColor: colors.error10 },
  success: { backgroundColor: colors.success10 },
  warning: { backgroundColor: colors.warning10 },
}));
