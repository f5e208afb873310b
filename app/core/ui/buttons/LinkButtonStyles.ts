/*
 * Styles for a text-only button: a centered title in a touch area of at least 48 by 48.
 */
import { createStyleSheet } from "../theme";

export const LinkButtonStyles = createStyleSheet(({ colors, fonts }) => ({
  button: {
    minWidth: 48,
    minHeight: 48,
    paddingHorizontal: 14,
    alignItems: "center",
    justifyContent: "center",
  },
  title: { color: colors.primarySupport, fontSize: fonts.size.xl },
  titleDisabled: { color: colors.textDisabled },
}));
