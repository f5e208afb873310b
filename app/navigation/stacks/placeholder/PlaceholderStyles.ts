/*
 * Defines the themed styles of `PlaceholderPage`, with some widths given per screen size.
 */
import { createStyleSheet } from "@/core/ui/theme";

/**
 * `flexGrow` stretches short content to the full height, so that it can be centred, while longer
 * content still scrolls. `aspectRatio` makes the picture as high as it is wide.
 */
export const PlaceholderStyles = createStyleSheet(({ colors, fonts }) => ({
  page: { flex: 1, backgroundColor: colors.background },
  content: { flexGrow: 1, alignItems: "center", justifyContent: "center", padding: 32 },
  picture: { width: { S_0: 88, L_744: 120 }, aspectRatio: 1, marginBottom: 20 },
  title: {
    marginBottom: 8,
    color: colors.text,
    fontSize: fonts.size.xxl,
    fontWeight: fonts.weight.bold,
    textAlign: "center",
  },
  text: {
    maxWidth: { S_0: 240, L_744: 315, XXL_1024: 405 },
    color: colors.text,
    fontSize: fonts.size.l,
    textAlign: "center",
  },
  howOpened: {
    marginTop: 24,
    color: colors.textSecondary,
    fontSize: fonts.size.xs,
    textAlign: "center",
  },
}));
