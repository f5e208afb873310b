import type { ReactNode } from "react";
import { Text, View } from "react-native";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { QuizButtonType } from "@/quiz/events/QuizButtonType";
import { CorrectAnswerBadge } from "./CorrectAnswerBadge";
import { DoublePressGuard } from "./DoublePressGuard";
import { useFrameRoom } from "./QuestionFrame";
import { QuizMainButton } from "./QuizMainButton";

export interface QuizFooterProps {
  buttonType?: QuizButtonType;
  /** Stands above the main button; beside it where there is little height. */
  overButtonElement?: ReactNode;
  /** Tells that the answer was right. */
  showBadge?: boolean;
  earnPoints?: number;
  /** The ground tells how the answer was. */
  useResultColor?: boolean;
}

const POINTS = 20;

const GROUNDS: Partial<Record<QuizButtonType, "fail" | "success" | "warning">> = {
  [QuizButtonType.CONTINUE_FAIL]: "fail",
  [QuizButtonType.CONTINUE_SUCCESS]: "success",
  [QuizButtonType.CONTINUE_WARNING]: "warning",
};

const Verdict = ({ buttonType }: { buttonType: QuizButtonType }) => {
  const styles = useStyles(QuizFooterStyles);
  return (
    <Text role="status" aria-live="polite" numberOfLines={1} style={styles.verdict}>
      {buttonType === QuizButtonType.CONTINUE_FAIL && _("Incorrect")}
      {buttonType === QuizButtonType.CONTINUE_SUCCESS && _("Correct")}
    </Text>
  );
};

/** Stays in sight below the question. */
export const QuizFooter = (props: QuizFooterProps & { onPress: () => void }) => {
  const { buttonType = QuizButtonType.DONT_KNOW, showBadge, earnPoints = POINTS } = props;
  const styles = useStyles(QuizFooterStyles);
  const isLow = useFrameRoom() === "least";
  const ground = props.useResultColor && GROUNDS[buttonType];
  return (
    <View style={[styles.footer, isLow && styles.lowFooter, ground && styles[ground]]}>
      {showBadge && (
        <View style={styles.badge}>
          <CorrectAnswerBadge points={earnPoints} />
        </View>
      )}
      <Verdict buttonType={buttonType} />
      {props.overButtonElement}
      <View style={isLow && styles.lowButton}>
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
  lowFooter: { flexDirection: "row", alignItems: "center", paddingTop: 4, paddingBottom: 4 },
  lowButton: { flex: 1 },
  badge: { position: "absolute", bottom: "100%", left: 0, right: 0, alignItems: "center" },
  /** Colours tell it to the eye. */
  verdict: { position: "absolute", width: 1, height: 1, overflow: "hidden", color: "transparent" },
  fail: { backgroundColor: colors.error10 },
  success: { backgroundColor: colors.success10 },
  warning: { backgroundColor: colors.warning10 },
}));
