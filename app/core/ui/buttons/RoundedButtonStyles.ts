/*
 * Holds the measurements of a rounded button and, in a separate sheet, its colors. The color keys
 * come in pairs, such as `filled` for the box and `filledTitle` for its text, so a new state needs
 * both.
 */
import { createStyleSheet, shadowMixin } from "../theme";

/**
 * The gap between icon and title is the icon's own margin, so it disappears along with the icon.
 * The border is present in every state; a filled button gives it the background color, which hides
 * it without changing the button's size.
 */
export const RoundedButtonStyles = createStyleSheet(({ colors, fonts }) => ({
  container: {
    width: "100%",
    height: { S_0: 60, L_744: 64, XXL_1024: 78 },
    paddingHorizontal: 14,
    borderRadius: 12,
    borderWidth: 2,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
  },
  title: {
    flexShrink: 1,
    fontSize: { S_0: 18, L_744: 20, XXL_1024: 26 },
    fontWeight: fonts.weight.semiBold,
    textAlign: "center",
  },
  icon: {
    width: { S_0: 18, L_744: 21, XXL_1024: 26 },
    height: { S_0: 18, L_744: 21, XXL_1024: 26 },
    marginRight: 10,
  },
  emailIcon: {
    width: { S_0: 23, L_744: 27, XXL_1024: 34 },
    height: { S_0: 23, L_744: 27, XXL_1024: 34 },
    marginRight: 10,
  },
  shadow: shadowMixin(15, { color: colors.primary, height: 4, width: 2, opacity: 0.4 }),
}));

/** The colours of each state. The icon takes the title's. */
export const RoundedButtonColors = createStyleSheet(({ colors }) => ({
  filled: { backgroundColor: colors.primary, borderColor: colors.primary },
  filledTitle: { color: "#fff" },
  filledDisabled: {
    backgroundColor: colors.backgroundDisabled,
    borderColor: colors.backgroundDisabled,
  },
  filledDisabledTitle: { color: colors.textDisabled },
  outlined: { backgroundColor: colors.background, borderColor: colors.primary },
  outlinedTitle: { color: colors.primary },
  outlinedDisabled: {
    backgroundColor: colors.background,
    borderColor: colors.backgroundDisabled,
  },
  outlinedDisabledTitle: { color: colors.textDisabled },
}));
