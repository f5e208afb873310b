/*
 * Draws the tinted card that introduces a course in a list, with its texts on one side and its
 * progress on the other. The position in the list determines the unit number, the tint and the top
 * margin. One progress object, obtained from the entity's tag, serves both the review label and
 * `CourseProgressView`, which may draw nothing.
 */
import { memo } from "react";
import { Text, View } from "react-native";
import { EntityProgressStatus } from "@/core/shared/EntityProgressStatus";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { Entity } from "@/database/entities/Entity";
import { _ } from "@/i18n/_";
import { ProgressStatusLabel } from "@/scenes/shared/progress/ProgressStatusLabel";
import { useEntityProgress } from "@/scenes/shared/progress/useEntityProgress";
import { CourseProgressView } from "./CourseProgressView";

/** Translucent, so that the colors suit both themes. */
const TINTS = [
  "#79CE3A26",
  "#3994FF26",
  "#4939FF26",
  "#FF9B1226",
  "#FF3D1226",
  "#3BBFDC26",
  "#E245AD26",
  "#00CF5F26",
];

interface CourseCellProps {
  entity: Entity;
  /** The index of the course in the list. */
  index: number;
}

/** A card with the title and progress of a course. The items of the course follow below it. */
export const CourseCell = memo(({ entity, index }: CourseCellProps) => {
  const styles = useStyles(CourseCellStyles);
  const progress = useEntityProgress(entity.getTag(true));
  // `index` counts from 0: the first card is "Unit 1" and has no top margin. The eight tints
  // repeat, so index 8 is "Unit 9" and gets the first tint again, as 8 % 8 is 0.
  return (
    <View
      style={[
        styles.card,
        index === 0 && styles.firstCard,
        { backgroundColor: TINTS[index % TINTS.length] },
      ]}
    >
      <View style={styles.texts}>
        <Text style={styles.unit}>{_("Unit {0}", index + 1)}</Text>
        <Text role="heading" style={styles.title}>
          {entity.getTitle()}
        </Text>
        {progress.isForReview() && (
          <ProgressStatusLabel status={EntityProgressStatus.NEED_REVIEW} style={styles.label} />
        )}
      </View>
      <CourseProgressView progress={progress} />
    </View>
  );
});

/**
 * `minHeight` leaves room for the ring of `CourseProgressView`: at the smallest breakpoint, 54
 * plus twice the padding of 14 is 82, below 86. The card therefore doesn't grow when the ring
 * appears. Keep this in mind when changing either size.
 */
const CourseCellStyles = createStyleSheet(({ colors, fonts }) => ({
  card: {
    flexDirection: "row",
    alignItems: "center",
    gap: 16,
    minHeight: { S_0: 86, L_744: 105, XXL_1024: 126 },
    marginTop: { S_0: 14, L_744: 20 },
    paddingVertical: { S_0: 14, L_744: 18, XXL_1024: 22 },
    paddingHorizontal: { S_0: 16, L_744: 22, XXL_1024: 26 },
    borderRadius: { S_0: 14, L_744: 18 },
  },
  firstCard: { marginTop: 0 },
  texts: { flex: 1, gap: { S_0: 3, L_744: 5 } },
  unit: { color: colors.text, fontSize: fonts.size.m, fontWeight: fonts.weight.semiBold },
  title: { color: colors.text, fontSize: fonts.size.xxl, fontWeight: fonts.weight.bold },
  label: { marginTop: 4 },
}));
