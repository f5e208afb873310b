import { createStyleSheet, shadowMixin } from "../theme";

/** A dialog box in the middle of the window, and the backdrop (`ground`) that dims the page. */
export const DialogBoxStyles = createStyleSheet(({ colors, fonts }) => ({
  ground: {
    width: "100%",
    height: "100%",
    padding: 20,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "#00000080",
  },
  box: {
    width: "100%",
    maxWidth: { S_0: 400, XXL_1024: 460 },
    padding: 24,
    borderRadius: 16,
    backgroundColor: colors.whiteBarLine,
    ...shadowMixin(24, { opacity: 0.3 }),
  },
  title: {
    color: colors.text,
    fontSize: { S_0: 20, L_744: 22 },
    fontWeight: fonts.weight.semiBold,
  },
}));
