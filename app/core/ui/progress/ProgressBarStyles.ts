/*
 * Styles for a progress bar: its track, its fill, a loader and an icon.
 */
import { createStyleSheet } from "../theme";

/**
 * `progress` has no width of its own, so the fill stays invisible until a later style sets one.
 * The status styles change only the background and must come after `progress` in a style array to
 * replace the primary color.
 */
export const ProgressBarStyles = createStyleSheet(({ colors }) => ({
  wrapper: {
    width: "100%",
    height: { S_0: 8, L_744: 10, XXL_1024: 14 },
    backgroundColor: colors.progressBackground,
  },
  progress: { width: 0, height: "100%", backgroundColor: colors.primary },
  progressLearning: { backgroundColor: colors.success },
  progressNeedReview: { backgroundColor: colors.warning },
  progressLearned: { backgroundColor: colors.success },
  progressWhite: { backgroundColor: "#fff" },
  loader: { width: "100%", height: "100%", overflow: "hidden" },
  fullSize: { width: "100%", height: "100%" },
  cellProgressContainer: { width: "100%" },
  cellProgressIcon: {
    position: "absolute",
    bottom: { S_0: 2, L_744: -2, XXL_1024: -4 },
    width: { S_0: 12, L_744: 16, XXL_1024: 24 },
    height: { S_0: 12, L_744: 16, XXL_1024: 24 },
    resizeMode: "contain",
  },
}));
