import { createStyleSheet } from "@/core/ui/theme";

export const GalleryStyles = createStyleSheet(({ colors, fonts }) => ({
  page: { flex: 1, backgroundColor: colors.background },
  sections: {
    width: "100%",
    maxWidth: 760,
    alignSelf: "center",
    paddingHorizontal: 20,
    paddingBottom: 40,
  },
  section: { marginTop: 36, gap: 14 },
  sectionTitle: {
    color: colors.text,
    fontSize: fonts.size.xxl,
    fontWeight: fonts.weight.bold,
    marginBottom: 4,
  },
  caption: { color: colors.gray90Support, fontSize: fonts.size.m },
  text: { color: colors.text, fontSize: fonts.size.l, lineHeight: { S_0: 23, L_744: 30 } },
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 16 },
  framed: { borderWidth: 1, borderColor: colors.barLine, borderRadius: 6, overflow: "hidden" },
  loaderFrame: { height: 260, padding: 12 },
  animation: { width: 140, height: 140 },
  poster: { width: 150, borderRadius: 8 },
  userPoster: { width: 72, height: 72, borderRadius: 36 },
  gradient: { width: "100%", height: 48 },
  skeletonLine: { height: 18, borderRadius: 10, backgroundColor: "#E1E9EE", marginBottom: 10 },
  skeletonShortLine: { width: "55%" },
  iconCell: { width: 96, alignItems: "center", gap: 6 },
  icon: { width: 26, height: 26, color: colors.primarySupport },
}));
