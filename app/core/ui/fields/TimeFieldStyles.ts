/*
 * Styles the time field as a centred, bordered box with large text.
 */
import { createStyleSheet } from "../theme";

/**
 * `field` and `time` land on one input in browsers, but on a pressable and its text in the native
 * version.
 */
export const TimeFieldStyles = createStyleSheet(({ colors, fonts }) => ({
  field: {
    alignSelf: "center",
    minWidth: { S_0: 190, L_744: 250 },
    minHeight: { S_0: 72, L_744: 96 },
    paddingHorizontal: 20,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderStyle: "solid",
    borderRadius: 14,
    borderColor: colors.barLine,
    backgroundColor: colors.whiteBarLine,
  },
  time: {
    color: colors.text,
    fontFamily: "System",
    fontSize: fonts.size.dxl,
    fontWeight: fonts.weight.semiBold,
    textAlign: "center",
  },
}));
