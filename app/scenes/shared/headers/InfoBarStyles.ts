/*
 * Holds the styles of the info bar for both of its arrangements, with colors and fonts from the
 * theme and several sizes that depend on the breakpoint.
 */
import { createStyleSheet } from "@/core/ui/theme";

/**
 * The icon of the streak takes this color from the `streak` style, so both change together.
 */
const STREAK_COLOR = "#FF5800";

/**
 * The height of the flag follows from `aspectRatio`: 38 wide is 30.4 high. `share` divides the bar
 * equally, whereas `rightShare` grows up to its `maxWidth` and is then held at the end by the
 * automatic margin.
 */
export const InfoBarStyles = createStyleSheet(({ colors, fonts }) => ({
  bar: {
    width: "100%",
    height: { S_0: 50, L_744: 60, XXL_1024: 70 },
    flexDirection: "row",
    alignItems: "center",
    paddingHorizontal: { S_0: 12, L_744: 16, XXL_1024: 18 },
    backgroundColor: colors.background,
  },
  share: { flex: 1, flexDirection: "row", alignItems: "center" },
  rightShare: {
    flex: 1,
    maxWidth: { S_0: 1000, L_744: 280, XXL_1024: 320 },
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "flex-end",
    marginLeft: "auto",
  },
  rightPoints: { flex: 1, justifyContent: "flex-end", marginRight: 38 },
  flagButton: { minWidth: 48, minHeight: 48, alignItems: "flex-start", justifyContent: "center" },
  flag: { width: { S_0: 29, XXL_1024: 38 }, aspectRatio: 1.25, borderRadius: 6 },
  item: { flexDirection: "row", alignItems: "center", gap: 6 },
  icon: {
    width: { S_0: 22, L_744: 26, XXL_1024: 32 },
    height: { S_0: 22, L_744: 26, XXL_1024: 32 },
  },
  streak: { color: STREAK_COLOR, fontSize: fonts.size.l, fontWeight: fonts.weight.bold },
  pointsBox: { maxWidth: { S_0: 70, L_744: 120 }, flexShrink: 1 },
  points: { color: colors.text, fontSize: fonts.size.l, fontWeight: fonts.weight.bold },
}));
