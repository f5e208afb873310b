import type { ReactNode } from "react";
import { View } from "react-native";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { uiText } from "@/i18n/uiText";
import { QuizButtonType } from "@/quiz/events/QuizButtonType";
import { LiveRegion } from "@/scenes/shared/text/LiveRegion";
import { CorrectAnswerBadge } from "./CorrectAnswerBadge";
import { DoublePressGuard } from "./DoublePressGuard";
import { useFrameRoom } from "./QuestionFrame";
import { QuizMainButton } from "./QuizMainButton";

export interface QuizFooterProps {
  buttonType?: QuizButtonType;
  /** Shown above the main button, or next to it if there is little height. */
  overButtonElement?: ReactNode;
  /** Shows the badge for a right answer. */
  showBadge?: boolean;
  earnPoints?: number;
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
  const { buttonType = QuizButtonType.DONT_KNOW, showBadge, earnPoints } = props;
  const styles = useStyles(QuizFooterStyles);
  const isShort = useFrameRoom() === "least";
  const verdict = VERDICTS[buttonType];
  const ground = props.useResultColor && GROUNDS[buttonType];
  return (
    <View style={[styles.footer, isShort && styles.shortFooter, ground && styles[ground]]}>
      {showBadge && (
        <View style={styles.badge}>
          <CorrectAnswerBadge points={earnPoints} />
        </View>
      )}
      <LiveRegion text={verdict ? _(verdict) : ""} />
      <View style={isShort && styles.besideButton}>{props.overButtonElement}</View>
      <View style={isShort && styles.shortButton}>
        <QuizMainButton type={buttonType} onPress={props.onPress} />
        <DoublePressGuard key={buttonType} />
      </View>
    </View>
  );
};

const QuizFooterStyles = createStyleSheet(({ colors }) => ({
  footer: {
    paddingTop: 8,
    paddingBottom: { S_0: 12, L_744: 24 },
    paddingHorizontal: { S_0: 16, L_744: 80, XXL_1024: 160 },
  },
  shortFooter: { flexDirection: "row", alignItems: "center", paddingTop: 4, paddingBottom: 4 },
  besideButton: { flexShrink: 1 },
  shortButton: { flexGrow: 1, flexBasis: "40%" },
  /** Places the badge on the top edge of the footer. */
  badge: {
    position: "absolute",
    top: 0,
    left: 0,
    right: 0,
    height: 0,
    alignItems: "center",
    justifyContent: "flex-end",
  },
  fail: { backgroundColor: colors.error10 },
  success: { backgroundColor: colors.success10 },
  warning: { backgroundColor: colors.warning10 },
}));
