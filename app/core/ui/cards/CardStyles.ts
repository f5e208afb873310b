/*
 * Styles for the card's box, its pressed state and its content. The box is a row, which places the
 * icon and the title block side by side.
 */
import { createStyleSheet, shadowMixin } from "../theme";

/**
 * The right icon's box grows into the width that a short title leaves, and `alignItems` puts the
 * icon at its far edge. The border always has a width of 1, so pressing changes its color without
 * moving the content.
 */
export const CardStyles = createStyleSheet((theme) => ({
  card: {
    width: "100%",
    minHeight: { S_0: 58, L_744: 66, XXL_1024: 76 },
    paddingVertical: 12,
    paddingHorizontal: 16,
    flexDirection: "row",
    alignItems: "center",
    borderWidth: 1,
    borderStyle: "solid",
    borderRadius: 6,
    borderColor: theme.colors.whiteBarLine,
    backgroundColor: theme.colors.whiteBarLine,
    ...shadowMixin(5, { theme, opacity: 0.13, height: 3 }),
  },
  cardPressed: { borderColor: theme.colors.primary },
  leftIcon: { marginRight: 14 },
  rightIcon: { flex: 1, minWidth: "auto", marginLeft: 14, alignItems: "flex-end" },
  titleBlock: { flexShrink: 1 },
  centeredTitle: { flex: 1, alignItems: "center" },
  bigInfoTitle: { flex: 1 },
  text: {
    color: theme.colors.text,
    fontSize: { S_0: 18, XL_810: 19, XXL_1024: 23 },
    fontWeight: theme.fonts.weight.medium,
  },
  comment: { color: theme.colors.gray70 },
  bottomComment: { fontSize: { S_0: 16, XL_810: 17, XXL_1024: 21 } },
  textPressed: { color: theme.colors.primary },
}));
