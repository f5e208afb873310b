import { View } from "react-native";
import type { EntityProgressManager } from "@/catalogue/progress/EntityProgressManager";
import { createStyleSheet, useStyles, useTheme } from "@/core/ui/theme";
import { progressColor } from "./progressColor";

/** Colors the background of a list row up to the end of its progress, or all of it at 100%. */
export const ListCellBackgroundProgress = ({ progress }: { progress: EntityProgressManager }) => {
  const styles = useStyles(BackgroundStyles);
  const theme = useTheme();
  const learned = progress.getLearningProgress();
  if (!progress.isProgressAllowed() || progress.getIsLoadingProgress() || !learned) return null;

  const end = learned < 100 ? { right: `${100 - learned}%` as const } : styles.rowEnd;
  return (
    <View style={styles.bar}>
      <View style={[styles.fill, end, { backgroundColor: progressColor(progress, theme) }]} />
    </View>
  );
};

/** The distances of the progress bar from the left and right edges of the row. */
const BEFORE_BAR = { S_0: 140, L_744: 177, XXL_1024: 244 };
const BEHIND_BAR = { S_0: 55, L_744: 68, XXL_1024: 88 };
const negative = <Sizes extends Record<string, number>>(sizes: Sizes) =>
  Object.fromEntries(Object.entries(sizes).map(([name, size]) => [name, -size])) as Sizes;

const BackgroundStyles = createStyleSheet(() => ({
  bar: { position: "absolute", top: 0, bottom: 0, left: BEFORE_BAR, right: BEHIND_BAR },
  fill: {
    position: "absolute",
    top: 0,
    bottom: 0,
    left: negative(BEFORE_BAR),
    opacity: 0.08,
  },
  rowEnd: { right: negative(BEHIND_BAR) },
}));
