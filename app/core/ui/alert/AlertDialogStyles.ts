/*
 * Defines the look of an alert: a half-transparent black ground that centers a box with a title, a
 * scrolling text and a row of buttons.
 */
import { createStyleSheet, shadowMixin } from "../theme";

/**
 * The box fills the width inside the ground's padding up to its maximum: a window 360 wide gives
 * 360 - 2 * 20 = 320, and with a maximum of 400 the box stops growing at 440. Only the scroll area
 * may shrink, so a long text scrolls while the buttons stay in view.
 */
export const AlertDialogStyles = createStyleSheet(({ colors, fonts }) => ({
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
    maxHeight: "90%",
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
  scroll: { flexGrow: 0, flexShrink: 1, marginTop: 10 },
  text: {
    color: colors.text,
    fontSize: { S_0: 16, L_744: 18 },
    lineHeight: { S_0: 23, L_744: 26 },
  },
  buttons: {
    marginTop: 22,
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "flex-end",
    gap: 10,
  },
  button: {
    minWidth: 80,
    minHeight: 48,
    paddingHorizontal: 18,
    borderRadius: 12,
    alignItems: "center",
    justifyContent: "center",
  },
  actionButton: { backgroundColor: colors.primaryDarken },
  action: { color: "#fff", fontSize: 17, fontWeight: fonts.weight.semiBold },
  cancel: { color: colors.text, fontSize: 17 },
}));
