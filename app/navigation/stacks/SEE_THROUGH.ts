import type { NativeStackNavigationOptions } from "@react-navigation/native-stack";
import { Platform } from "react-native";

/**
 * For the first page of a stack that lies over another one. Browsers go by the presentation, phones by
 * the style: they would take the pages that follow for modal ones, too.
 */
export const SEE_THROUGH: NativeStackNavigationOptions =
  Platform.OS === "web"
    ? { presentation: "containedTransparentModal" }
    : { contentStyle: { backgroundColor: "transparent" } };
