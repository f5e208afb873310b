/*
 * Styles shared by the progress row and its bars. A fill has no width until `fillOfDoneStep`,
 * applied after `fill`, overrides it with 100%.
 */
import { createStyleSheet } from "../theme";

export const PhasedProgressStyles = createStyleSheet(({ colors }) => ({
  row: {
    width: "100%",
    height: { S_0: 4, L_744: 5, XXL_1024: 7 },
    flexShrink: 1,
    flexDirection: "row",
    justifyContent: "space-between",
  },
  bar: {
    flex: 1,
    marginRight: { S_0: 6, L_744: 8, XXL_1024: 10 },
    borderRadius: 5,
    backgroundColor: colors.gray20,
    overflow: "hidden",
  },
  fill: { width: 0, height: "100%", backgroundColor: colors.success },
  fillOfDoneStep: { width: "100%" },
}));
