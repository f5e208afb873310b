import { type StyleProp, View, type ViewStyle } from "react-native";
import { ProgressStatus } from "@/core/shared/ProgressStatus";
import { useStyles } from "../theme";
import { GrowingFill } from "./GrowingFill";
import { ProgressBarStyles } from "./ProgressBarStyles";
import { ProgressShimmer } from "./ProgressShimmer";

interface QVProgressProps {
  /** In percent. */
  progress?: number;
  variant?: ProgressStatus;
  variantStyleWrapper?: StyleProp<ViewStyle>;
  variantStyleProgress?: StyleProp<ViewStyle>;
  loading?: boolean;
  /** The percentage from which the fill grows; absent or negative, it stands still. */
  animateFrom?: number;
  animationDuration?: number;
  onAnimationCompleted?: () => void;
}

const FILL_STYLES = {
  [ProgressStatus.DEFAULT]: undefined,
  [ProgressStatus.LEARNING]: "progressLearning",
  [ProgressStatus.NEED_REVIEW]: "progressNeedReview",
  [ProgressStatus.LEARNED]: "progressLearned",
  [ProgressStatus.WHITE]: "progressWhite",
} as const;

export const QVProgress = (props: QVProgressProps) => {
  const { variant = ProgressStatus.DEFAULT, loading = false, animateFrom = -1 } = props;
  const styles = useStyles(ProgressBarStyles);
  const progress = Math.min(props.progress ?? 0, 100);
  const fillStyle = FILL_STYLES[variant];
  const fill = [styles.progress, fillStyle && styles[fillStyle], props.variantStyleProgress];

  return (
    <View
      role="progressbar"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={loading ? undefined : Math.round(progress)}
      style={[styles.wrapper, props.variantStyleWrapper]}
    >
      {loading && <ProgressShimmer />}
      {!loading && animateFrom < 0 && <View style={[fill, { width: `${progress}%` }]} />}
      {!loading && animateFrom >= 0 && (
        <GrowingFill
          from={animateFrom}
          to={progress}
          duration={props.animationDuration ?? 0}
          onCompleted={props.onAnimationCompleted}
          style={fill}
        />
      )}
    </View>
  );
};
