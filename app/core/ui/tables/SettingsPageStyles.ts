/*
 * Styles for a settings page and for details in its rows. The chevron is an empty box that has
 * only a top and a right border; turned by 45 degrees, the corner between them points to the
 * right.
 */
import { createStyleSheet } from "../theme";

export const SettingsPageStyles = createStyleSheet(({ colors }) => ({
  container: { flex: 1, backgroundColor: colors.background },
  scrollContainer: { flex: 1, backgroundColor: colors.cell },
  cellAccessoryView: { flexDirection: "row", alignItems: "center", justifyContent: "center" },
  chevronAccessoryIndicator: {
    width: 10,
    height: 10,
    marginLeft: 7,
    backgroundColor: "transparent",
    borderTopWidth: 1,
    borderRightWidth: 1,
    borderColor: "#c7c7cc",
    transform: [{ rotate: "45deg" }],
  },
  starItem: { width: 20, height: 20, tintColor: colors.primary },
  syncButton: {
    maxWidth: { S_0: 120, L_744: 200, XXL_1024: 260 },
    alignItems: "center",
    justifyContent: "center",
    textAlign: "center",
  },
}));
