/*
 * Defines the look of a text field's parts, from the row and its border to the message line, with
 * colours and font weights taken from the theme.
 */
import { createStyleSheet } from "../theme";

/**
 * The row and the message line have minimum heights, so they can grow with larger text.
 * `rowFocused` and `messageOfError` only change a colour, so they must come after the base style
 * in a style array.
 */
export const TextFieldIconStyles = createStyleSheet(({ colors, fonts }) => ({
  row: {
    flexDirection: "row",
    alignItems: "stretch",
    minHeight: { S_0: 56, L_744: 62, XXL_1024: 76 },
    borderWidth: { S_0: 2, XXL_1024: 3 },
    borderColor: colors.gray20,
    borderRadius: 12,
  },
  rowFocused: { borderColor: colors.primary },
  input: {
    flex: 1,
    minWidth: 0,
    paddingHorizontal: 14,
    color: colors.text,
    fontSize: { S_0: 18, L_744: 20, XXL_1024: 24 },
    // The row shows the focus.
    outlineWidth: 0,
    outlineStyle: "solid",
  },
  inputBesideIcon: { paddingLeft: 0 },
  sideArea: {
    width: { S_0: 46, L_744: 54, XXL_1024: 70 },
    alignItems: "center",
    justifyContent: "center",
  },
  icon: {
    width: { S_0: 26, XXL_1024: 30 },
    height: { S_0: 26, XXL_1024: 30 },
  },
  endIcon: { color: colors.gray50Support },
  messageLine: {
    minHeight: { S_0: 32, L_744: 50, XXL_1024: 76 },
    paddingVertical: 6,
    paddingHorizontal: 4,
  },
  message: {
    color: colors.gray50,
    fontSize: { S_0: 14, L_744: 18, XXL_1024: 22 },
    fontWeight: fonts.weight.regular,
  },
  messageOfError: { color: colors.error },
}));
