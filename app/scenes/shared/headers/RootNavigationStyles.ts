import { createStyleSheet, shadowMixin } from "@/core/ui/theme";

const square = (width: { S_0: number; L_744?: number; XXL_1024?: number }) => ({
  width,
  height: width,
});

/** Shared by the tab bar, React Navigation's own headers and the buttons in headers. */
export const RootNavigationStyles = createStyleSheet((theme) => {
  const { colors, fonts } = theme;
  return {
    header: {
      backgroundColor: colors.background,
      borderBottomWidth: 1,
      borderBottomColor: colors.barLine,
    },
    headerTitle: {
      color: colors.text,
      fontSize: fonts.size.xl,
      fontWeight: fonts.weight.semiBold,
    },
    defaultHeaderTitle: { color: colors.text },
    title: { color: colors.text },
    headerItem: {
      minWidth: 48,
      minHeight: 48,
      alignItems: "center",
      justifyContent: "center",
      padding: 10,
      marginRight: -10,
      color: colors.primarySupport,
    },
    headerItemIcon: square({ S_0: 24, XXL_1024: 30 }),
    headerItemRight: { marginRight: 10 },
    backButtonContainer: {
      width: 60,
      // 48 is needed for touch, but the negative margins make the button take up only 36.
      height: 48,
      marginVertical: -6,
      justifyContent: "center",
    },
    headerBack: { width: 20, height: 20 },
    page: { flex: 1 },
    centeredLoader: { flex: 1, alignItems: "center", justifyContent: "center" },
    tabBar: {
      height: 100,
      backgroundColor: colors.background,
      borderTopWidth: 0,
      ...shadowMixin(24, { theme, height: 5, opacity: 0.15 }),
    },
    tabItem: { flex: 1, height: 44, alignSelf: "center" },
    tabIcon: square({ S_0: 24, L_744: 32, XXL_1024: 40 }),
    // On tablets, the title is next to its icon. The negative margin is half the icon's width, so
    // that the title's distance is measured from the middle of the icon.
    tabIconBox: {
      width: { S_0: 24, L_744: 32, XXL_1024: 40 },
      height: { S_0: 28, L_744: 32, XXL_1024: 46 },
      marginRight: { S_0: 0, L_744: -16, XXL_1024: -20 },
    },
    tabIconImage: { ...square({ S_0: 28, XXL_1024: 46 }), borderRadius: 23, overflow: "hidden" },
    tabIconImageSettings: { color: colors.gray30 },
    tabTitle: {
      color: colors.gray60,
      fontSize: { S_0: 10, L_744: 12, XXL_1024: 16 },
      fontWeight: fonts.weight.semiBold,
      marginLeft: { S_0: 0, L_744: 25, XXL_1024: 36 },
    },
    tabTitleActive: { fontWeight: fonts.weight.bold },
  };
});
