import type { NativeStackNavigationOptions } from "@react-navigation/native-stack";

/**
 * For the first page of a stack that lies over another one. Browsers go by the presentation. Phones
 * don't for a first page, but by its style.
 */
export const SEE_THROUGH: NativeStackNavigationOptions = {
  presentation: "containedTransparentModal",
  contentStyle: { backgroundColor: "transparent" },
};
