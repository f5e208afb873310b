/*
 * Draws grey placeholder rows, a flag and a short bar in each, while the languages load. Screen
 * readers get the whole group as a single progress bar labelled "Loading".
 */
import { View } from "react-native";
import { SKELETON_BORDER_RADIUS } from "@/core/shared/constants";
import { AnimationSkeleton } from "@/core/ui/animation/AnimationSkeleton";
import { useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { LanguagesListStyles } from "./LanguagesListStyles";

const ROWS = [0, 1, 2];
/**
 * Comes last in the style arrays, so it replaces the radius that `styles.flag` sets.
 */
const ROUNDED = { borderRadius: SKELETON_BORDER_RADIUS };

export const LanguagesListSkeleton = () => {
  const styles = useStyles(LanguagesListStyles);
  return (
    <AnimationSkeleton>
      <View accessible role="progressbar" aria-label={_("Loading")} style={styles.skeleton}>
        {ROWS.map((row) => (
          <View key={row} style={styles.skeletonRow}>
            <View style={[styles.flag, styles.skeletonBlock, ROUNDED]} />
            <View style={[styles.skeletonBar, styles.skeletonBlock, ROUNDED]} />
          </View>
        ))}
      </View>
    </AnimationSkeleton>
  );
};
