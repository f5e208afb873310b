import type { ViewStyle } from "react-native";

/** After each press a browser reports a click, too, which a button then takes for its press. */
export const hasClicks = true;

/** The page doesn't scroll under the finger that holds something. The types don't know it. */
export const holdingStyle = { touchAction: "none" } as ViewStyle;
