import { Platform } from "react-native";

/**
 * Only browsers can blur what is behind an overlay. On phones, the overlay has to be darker
 * instead.
 */
export const canBlur = Platform.OS === "web";
export const BLUR_BEHIND: object = canBlur ? { backdropFilter: "blur(12px)" } : {};
