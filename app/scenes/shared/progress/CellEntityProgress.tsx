import { type StyleProp, View, type ViewStyle } from "react-native";
import type { EntityProgressManager } from "@/catalogue/progress/EntityProgressManager";
import { QVSvgCheckCircle } from "@/core/ui/icons/QVSvgCheckCircle";
import { QVSvgRunner } from "@/core/ui/icons/QVSvgRunner";
import { ProgressBarStyles } from "@/core/ui/progress/QVProgress";
import { useStyles, useTheme } from "@/core/ui/theme";
import { progressColor } from "./progressColor";
import { QVProgressItem } from "./QVProgressItem";

interface CellEntityProgressProps {
  progress: EntityProgressManager;
  /** The style of the progress bar. */
  style?: StyleProp<ViewStyle>;
}

/**
 * The progress bar of a list row. A runner marks the end of the learner's progress. If the item has
 * been learned, a check mark replaces the runner.
 */
export const CellEntityProgress = ({ progress, style }: CellEntityProgressProps) => {
  const styles = useStyles(ProgressBarStyles);
  const theme = useTheme();
  if (!progress.isProgressAllowed()) return null;
  const Marker = progress.isLearned() ? QVSvgCheckCircle : QVSvgRunner;

  return (
    <View>
      <QVProgressItem entity={progress} style={style} />
      {!progress.getIsLoadingProgress() && (
        <Marker
          color={progressColor(progress, theme)}
          style={[styles.cellProgressIcon, { left: `${progress.getLearningProgress()}%` }]}
        />
      )}
    </View>
  );
};
