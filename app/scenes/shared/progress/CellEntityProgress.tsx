import { Image } from "expo-image";
import { type StyleProp, View, type ViewStyle } from "react-native";
import { IMAGE_ASSETS } from "@/assets/IMAGE_ASSETS";
import type { EntityProgressManager } from "@/catalogue/progress/EntityProgressManager";
import { ProgressBarStyles } from "@/core/ui/progress/QVProgress";
import { useStyles, useTheme } from "@/core/ui/theme";
import { progressColor } from "./progressColor";
import { QVProgressItem } from "./QVProgressItem";

interface CellEntityProgressProps {
  progress: EntityProgressManager;
  /** Of the bar. */
  style?: StyleProp<ViewStyle>;
}

/** The bar of a row, with a runner where the learner stands. */
export const CellEntityProgress = ({ progress, style }: CellEntityProgressProps) => {
  const styles = useStyles(ProgressBarStyles);
  const theme = useTheme();
  if (!progress.isProgressAllowed()) return null;

  return (
    <View>
      <QVProgressItem entity={progress} style={style} />
      {!progress.getIsLoadingProgress() && (
        <Image
          source={
            progress.isLearned()
              ? IMAGE_ASSETS.ICO_PROGRESS_COMPLETED
              : IMAGE_ASSETS.ICO_PROGRESS_RUN
          }
          aria-hidden
          tintColor={progressColor(progress, theme)}
          style={[styles.cellProgressIcon, { left: `${progress.getLearningProgress()}%` }]}
        />
      )}
    </View>
  );
};
