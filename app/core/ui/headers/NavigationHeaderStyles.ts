/*
 * Styles for the navigation bar and for what can stand in it: side areas, a title, a back button
 * and a search field. NavigationHeaderCore converts `header.height` with Number() before adding
 * the inset, so it has to resolve to a plain number; a percentage would give NaN.
 */
import { createStyleSheet } from "../theme";

/**
 * The side containers have equal flex and the center has twice as much, so a row of 400 splits
 * into 100, 200 and 100. The title stays centered only while both sides are rendered, even if one
 * is empty.
 */
export const NavigationHeaderStyles = createStyleSheet(({ colors, fonts }) => ({
  header: {
    height: { S_0: 58, M_390: 60, L_744: 64 },
    backgroundColor: colors.navigationBar,
  },
  headerWithLine: { borderBottomWidth: 1, borderBottomColor: colors.barLine },
  container: {
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
  },
  sideContainerLeft: {
    flex: 1,
    height: "100%",
    minWidth: 40,
    alignItems: "flex-start",
    justifyContent: "center",
  },
  sideContainerRight: {
    flex: 1,
    height: "100%",
    minWidth: 40,
    alignItems: "flex-end",
    justifyContent: "center",
  },
  centerContainer: { flex: 2, height: "100%", alignItems: "center", justifyContent: "center" },
  title: {
    color: colors.text,
    fontSize: fonts.size.xl,
    fontWeight: fonts.weight.semiBold,
    textAlign: "center",
  },
  backButton: { minWidth: 48, height: "100%", alignItems: "center", justifyContent: "center" },
  backButtonIcon: {
    width: { S_0: 20, L_744: 24, XXL_1024: 28 },
    height: { S_0: 20, L_744: 24, XXL_1024: 28 },
  },
  backButtonTitle: { color: colors.primarySupport },
  backButtonTitleDisabled: { color: colors.textDisabled },
  searchCenterContainer: {
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    gap: { S_0: 10, L_744: 16, XXL_1024: 18 },
  },
  searchWrapper: {
    flex: 1,
    height: { S_0: 46, L_744: 52, XXL_1024: 64 },
    marginRight: 20,
    borderWidth: 1,
    borderColor: colors.barLine,
    borderRadius: 4,
    backgroundColor: colors.background,
  },
  searchField: { color: colors.text },
  searchClearIcon: { width: { S_0: 20, L_744: 22 }, height: { S_0: 20, L_744: 22 } },
}));
