import type { ViewStyle } from "react-native";

export const hasClicks = false;

export const draggingStyle: ViewStyle = {};
