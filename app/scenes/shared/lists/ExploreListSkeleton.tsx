/*
 * Draws grey boxes in the shape of list rows while the real rows load. The layout comes from the
 * styles of the real cells, so a change there also moves the placeholders, and only the sizes of
 * the boxes are set here.
 */
import { View } from "react-native";
import { SKELETON_BORDER_RADIUS } from "@/core/shared/constants";
import { AnimationSkeleton } from "@/core/ui/animation/AnimationSkeleton";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { ListCellStyles } from "../cells/ListCellStyles";

/**
 * Eight rows, as many as `EntityListView` renders at first. Rows that don't fit are cut off by
 * `overflow: "hidden"`.
 */
const ROWS = [0, 1, 2, 3, 4, 5, 6, 7];

/** Placeholders for list rows that are loading. */
export const ExploreListSkeleton = () => {
  const styles = useStyles(SkeletonStyles);
  const row = useStyles(ListCellStyles);
  return (
    <View aria-busy style={styles.list}>
      <AnimationSkeleton>
        {ROWS.map((index) => (
          <View key={index} style={row.row}>
            <View style={row.posterColumn}>
              <View style={[row.poster, styles.poster]} />
            </View>
            <View style={row.facts}>
              <View style={[styles.box, styles.title]} />
              <View style={[styles.box, styles.progress]} />
            </View>
          </View>
        ))}
      </AnimationSkeleton>
    </View>
  );
};

/**
 * The boxes have no content to give them a size, so each needs a height or an aspect ratio.
 */
const SkeletonStyles = createStyleSheet(({ colors }) => ({
  list: { flex: 1, overflow: "hidden" },
  poster: {
    aspectRatio: 3 / 2,
    borderRadius: SKELETON_BORDER_RADIUS,
    backgroundColor: colors.progressBackground,
  },
  box: { borderRadius: SKELETON_BORDER_RADIUS, backgroundColor: colors.progressBackground },
  title: { width: "70%", height: { S_0: 27, L_744: 42, XXL_1024: 56 } },
  progress: { width: "85%", height: 10 },
}));
