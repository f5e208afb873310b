import type { NativeStackNavigationOptions } from "@react-navigation/native-stack";
import { Platform } from "react-native";

/**
 * Gives the first page of a stack a transparent background, so that the page below stays visible.
 * On phones, a modal presentation would make all following pages modal, too.
 */
export const TRANSPARENT_SCREEN: NativeStackNavigationOptions =
  Platform.OS === "web"
    ? { presentation: "containedTransparentModal" }
    : { contentStyle: { backgroundColor: "transparent" } };
