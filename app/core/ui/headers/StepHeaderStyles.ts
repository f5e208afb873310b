/*
 * Styles for a row with a back button and an area that takes the remaining width. `hidden` only
 * makes an element transparent, so it keeps its space.
 */
import { createStyleSheet } from "../theme";

export const StepHeaderStyles = createStyleSheet(({ colors }) => ({
  header: { flexDirection: "row", alignItems: "center", width: "100%" },
  hidden: { opacity: 0 },
  backButton: {
    width: { S_0: 36, XXL_1024: 46 },
    height: { S_0: 36, XXL_1024: 46 },
    alignItems: "center",
    justifyContent: "center",
  },
  arrow: {
    width: { S_0: 19, XXL_1024: 26 },
    height: { S_0: 19, XXL_1024: 26 },
    color: colors.primarySupport,
  },
  steps: { flex: 1 },
}));
