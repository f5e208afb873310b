import type { ViewStyle } from "react-native";

/** Whether each press is followed by a click, which calls the button's own `onPress`. */
export const hasClicks = true;

/** Prevents the page from scrolling while something is dragged. `ViewStyle` lacks this property. */
export const draggingStyle = { touchAction: "none" } as ViewStyle;
