import { Platform } from "react-native";

/**
 * Whether opacity and position can be animated natively, without JavaScript. Browsers can't do
 * that, and log a warning if they are asked to.
 */
export const hasNativeDriver = Platform.OS !== "web";
