import { View } from "react-native";
import { SKELETON_BORDER_RADIUS } from "@/core/shared/constants";
import { AnimationSkeleton } from "@/core/ui/animation/AnimationSkeleton";
import { createStyleSheet, useStyles } from "@/core/ui/theme";

const WORD_WIDTHS = [120, 60, 75, 10, 90, 30, 100, 10, 40, 80, 30, 100];

/** A placeholder for a caption that is loading. */
export const PlayerPageSkeleton = () => {
  const styles = useStyles(SkeletonStyles);
  return (
    <View style={styles.container}>
      <AnimationSkeleton>
        <View style={styles.words}>
          {WORD_WIDTHS.map((width, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes
            <View key={place} style={[styles.bar, styles.word, { width }]} />
          ))}
        </View>
        <View style={[styles.bar, styles.translation]} />
      </AnimationSkeleton>
    </View>
  );
};

const SkeletonStyles = createStyleSheet(({ colors }) => ({
  container: { paddingVertical: 20, paddingHorizontal: 50 },
  words: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    gap: 10,
    marginBottom: 30,
  },
  bar: { borderRadius: SKELETON_BORDER_RADIUS, backgroundColor: colors.progressBackground },
  word: { height: 30 },
  translation: { width: "95%", height: 60 },
}));
