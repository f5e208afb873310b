import { createStyleSheet } from "@/core/ui/theme";

export const PlaceholderStyles = createStyleSheet(({ colors, fonts }) => ({
  page: { flex: 1, backgroundColor: colors.background },
  content: { padding: 20, gap: 12 },
  name: { color: colors.text, fontSize: fonts.size.l, fontFamily: "monospace" },
  row: { padding: 12, gap: 4, borderRadius: 10, backgroundColor: colors.cell },
  key: { color: colors.textSecondary, fontSize: fonts.size.s },
  value: { color: colors.text, fontSize: fonts.size.m, fontFamily: "monospace" },
}));
