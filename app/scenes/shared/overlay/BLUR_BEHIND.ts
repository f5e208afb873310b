import { Platform } from "react-native";

/** Only browsers blur what lies behind a layer. On phones the layer has to dim it more. */
export const canBlur = Platform.OS === "web";
export const BLUR_BEHIND: object = canBlur ? { backdropFilter: "blur(12px)" } : {};
