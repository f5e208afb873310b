/*
 * Holds the sizes and styles shared by the language menu's components, so that the tooltip, its
 * rows and the loading placeholder line up. Values that depend on the window are objects keyed by
 * breakpoint name. The exported ones are also needed as plain numbers for calculating positions,
 * which is why components resolve them with `useBreakpointValue`. A change to a shared style shows
 * up in several components at once.
 */
import { createStyleSheet, shadowMixin } from "@/core/ui/theme";

/** The space around the tapped flag. Also half the width of the arrow that points at the flag. */
export const FLAG_GAP = { S_0: 10, L_744: 12 };
/**
 * An upper limit, not a fixed height: `Tooltip` uses the space left in the window if that is
 * smaller.
 */
export const TOOLTIP_MAX_HEIGHT = { S_0: 540, L_744: 650, XXL_1024: 780 };

/**
 * Rows, headings, footer and placeholder use the same inset, so their left edges line up.
 */
const ROW_INSET = 16;

/**
 * Some values depend on each other. `arrow` is twice `FLAG_GAP` wide (20 for 10, 24 for 12), and
 * the arrow is centred on the flag only while that holds. `flag` and `iconBox` have equal widths,
 * so titles start at the same place in both lists; a flag 36 wide is 36 / 1.5 = 24 high. `page`
 * and `list` may shrink but `footer` may not, so when the box reaches its maximum height the list
 * scrolls and the button stays visible.
 */
export const LanguagesListStyles = createStyleSheet(({ colors, fonts }) => ({
  screen: { flex: 1 },
  targetFlag: { position: "absolute", borderRadius: 10, backgroundColor: colors.background },
  targetFlagIcon: { position: "absolute", borderRadius: 6 },

  tooltip: {
    position: "absolute",
    top: 0,
    left: 0,
    right: 0,
    maxWidth: { S_0: 400, L_744: 480, XXL_1024: 580 },
  },
  arrow: {
    position: "absolute",
    top: -4,
    width: { S_0: 20, L_744: 24 },
    aspectRatio: 1,
    borderTopLeftRadius: 4,
    borderTopWidth: 1,
    borderLeftWidth: 1,
    borderColor: colors.whiteBarLine,
    backgroundColor: colors.background,
    transform: "rotate(45deg)",
  },
  box: {
    minHeight: 100,
    marginHorizontal: 4,
    paddingVertical: 16,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: colors.whiteBarLine,
    backgroundColor: colors.background,
    ...shadowMixin(16, { opacity: 0.25 }),
  },
  shortBox: { paddingBottom: 8 },
  title: {
    marginBottom: 8,
    paddingHorizontal: ROW_INSET,
    color: colors.text,
    fontSize: fonts.size.xl,
    fontWeight: fonts.weight.bold,
  },

  page: { flexShrink: 1 },
  list: { flexGrow: 0, flexShrink: 1 },
  footer: { paddingTop: { XS: 8, S_0: 16 }, paddingHorizontal: ROW_INSET },
  button: { height: { XS: 48 } },
  heading: {
    marginTop: { XS: 4, S_0: 16 },
    marginBottom: { XS: 0, S_0: 4 },
    paddingHorizontal: ROW_INSET,
    color: colors.text,
    fontSize: fonts.size.l,
    fontWeight: fonts.weight.semiBold,
  },

  row: {
    minHeight: { XS: 48, S_0: 60, L_744: 68, XXL_1024: 80 },
    marginHorizontal: ROW_INSET,
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
  },
  rowLine: { borderBottomWidth: 1, borderColor: colors.barLine },
  rowContent: {
    flex: 1,
    alignSelf: "stretch",
    paddingVertical: 8,
    flexDirection: "row",
    alignItems: "center",
    gap: 14,
  },
  /** Moves the link's padding out of the row, so that the text ends at the edge of the row. */
  rowLink: { marginRight: -14 },
  rowPressed: { opacity: 0.6 },
  rowTitle: { flex: 1, color: colors.text, fontSize: fonts.size.l },
  rowSubtitle: { color: colors.gray90Support, fontSize: fonts.size.s },
  flag: { width: { S_0: 36, L_744: 42, XXL_1024: 51 }, aspectRatio: 1.5, borderRadius: 4 },
  icon: {
    width: { S_0: 24, L_744: 28, XXL_1024: 34 },
    height: { S_0: 24, L_744: 28, XXL_1024: 34 },
    color: colors.primarySupport,
  },
  chevron: { width: { S_0: 16, L_744: 18, XXL_1024: 22 }, color: colors.gray50Support },
  iconBox: { width: { S_0: 36, L_744: 42, XXL_1024: 51 }, alignItems: "center" },

  level: {
    width: { S_0: 118, L_744: 146, XXL_1024: 184 },
    minHeight: 48,
    justifyContent: "center",
  },
  levelBadge: {
    height: { S_0: 34, L_744: 40, XXL_1024: 48 },
    paddingHorizontal: 10,
    borderRadius: 24,
    borderWidth: 1.5,
    borderColor: colors.gray50Support,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 6,
  },
  levelBadgeCurrent: { borderColor: colors.primary },
  levelTitle: {
    flexShrink: 1,
    color: colors.text,
    fontSize: fonts.size.s,
    fontWeight: fonts.weight.semiBold,
  },
  levelArrow: { width: { S_0: 11, L_744: 13, XXL_1024: 16 }, color: colors.primary },

  skeleton: { paddingHorizontal: ROW_INSET, paddingVertical: 8, gap: 16 },
  skeletonRow: { flexDirection: "row", alignItems: "center", gap: 20 },
  skeletonBlock: { backgroundColor: "#E1E9EE" },
  skeletonBar: { width: 100, height: 12 },
}));
