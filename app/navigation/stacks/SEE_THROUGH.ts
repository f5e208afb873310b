import type { NativeStackNavigationOptions } from "@react-navigation/native-stack";
import { Platform } from "react-native";

/**
 * Options for the first page of a stack whose background is transparent, so that the page below is
 * visible. On phones, a modal presentation would make all following pages modal, too.
 */
export const SEE_THROUGH: NativeStackNavigationOptions =
  Platform.OS === "web"
    ? { presentation: "containedTransparentModal" }
    : { contentStyle: { backgroundColor: "transparent" } };
