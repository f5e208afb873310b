import { useState } from "react";
import { type StyleProp, Text, View, type ViewStyle } from "react-native";
import { ProgressStatus } from "@/core/shared/ProgressStatus";
import { QVProgress } from "@/core/ui/progress/QVProgress";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";

interface DailyGoalProgressProps {
  /** In percent of today's goal. */
  progress: number;
  /** The percentage at which the animation starts. */
  progressFrom?: number;
  isAnimate?: boolean;
  onAnimationCompleted?: () => void;
  showTitle?: boolean;
  style?: StyleProp<ViewStyle>;
}

const GROWING_TIME = 900;

export const DailyGoalProgress = (props: DailyGoalProgressProps) => {
  const { progress, progressFrom = 0, isAnimate = false, showTitle = true } = props;
  const styles = useStyles(DailyGoalProgressStyles);
  const [growth, setGrowth] = useState({ from: progressFrom, to: progress });
  // If the server reports more points later, the bar grows on from its current length.
  if (growth.to !== progress) setGrowth({ from: growth.to, to: progress });
  const from = growth.from > progress ? 0 : growth.from;

  return (
    <View style={[styles.box, props.style]} aria-label={_("Daily Goal")}>
      {showTitle && <Text style={styles.title}>{_("Daily Goal")}</Text>}
      <QVProgress
        key={growth.to}
        progress={progress}
        variant={ProgressStatus.NEED_REVIEW}
        variantStyleWrapper={styles.track}
        variantStyleProgress={styles.fill}
        animateFrom={isAnimate ? from : undefined}
        animationDuration={from === progress ? 0 : GROWING_TIME}
        onAnimationCompleted={props.onAnimationCompleted}
      />
    </View>
  );
};

const DailyGoalProgressStyles = createStyleSheet(({ colors, fonts }) => ({
  box: { width: "100%" },
  title: {
    marginBottom: { S_0: 8, L_744: 12 },
    color: colors.text,
    fontSize: fonts.size.l,
    fontWeight: fonts.weight.semiBold,
  },
  track: {
    height: { S_0: 9, L_744: 18, XXL_1024: 22 },
    borderRadius: 11,
    backgroundColor: colors.darkGray,
  },
  fill: { borderRadius: 11 },
}));
