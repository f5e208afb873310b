import { createStyleSheet } from "@/core/ui/theme";

/** Also used by the placeholders for rows that are loading, so that they have the same size. */
export const ListCellStyles = createStyleSheet(({ colors, fonts }) => ({
  row: {
    flexDirection: "row",
    borderBottomWidth: 1,
    borderBottomColor: colors.barLine,
    backgroundColor: colors.background,
  },
  posterColumn: {
    paddingVertical: { S_0: 12, L_744: 17, XXL_1024: 20 },
    paddingHorizontal: { S_0: 15, L_744: 20, XXL_1024: 32 },
  },
  poster: {
    width: { S_0: 110, L_744: 137, XXL_1024: 180 },
    borderRadius: { S_0: 8, L_744: 10 },
  },
  badge: {
    position: "absolute",
    top: { S_0: -8, L_744: -10 },
    right: { S_0: -8, L_744: -10 },
    width: { S_0: 24, L_744: 30, XXL_1024: 36 },
  },
  facts: {
    flex: 1,
    justifyContent: "center",
    gap: { S_0: 6, L_744: 8 },
    paddingVertical: { S_0: 12, L_744: 17, XXL_1024: 20 },
    paddingRight: { S_0: 15, L_744: 20, XXL_1024: 32 },
  },
  /** Leaves room for the download button in the corner. */
  caption: { marginRight: { S_0: 34, L_744: 40 } },
  /**
   * Leaves room for the runner icon, which marks the progress and may stick out at the end of the
   * bar.
   */
  course: {
    marginTop: { S_0: 8, XXL_1024: 12 },
    marginRight: { S_0: 40, L_744: 48, XXL_1024: 56 },
  },
  download: {
    position: "absolute",
    top: { S_0: 2, L_744: 6, XXL_1024: 10 },
    right: { S_0: 2, L_744: 7, XXL_1024: 19 },
  },
  downloaded: { width: { S_0: 22, L_744: 28 }, color: colors.success },
  progress: {
    height: { S_0: 6, L_744: 8, XXL_1024: 10 },
    marginBottom: 0,
    borderRadius: 5,
  },
  infoLine: { flexDirection: "row" },
  description: { flexShrink: 1 },
  /** Keeps the percentage visible if the line is too long. */
  whole: { flexShrink: 0 },
  info: { color: colors.textSecondary, fontSize: fonts.size.s },
  percentage: { fontWeight: fonts.weight.semiBold },
}));
