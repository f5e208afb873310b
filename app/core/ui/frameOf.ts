import type { View } from "react-native";
import type { ScreenFrame } from "@/core/routes/RouteParams";

/**
 * Returns the position and size of a view in the window, synchronously. In browsers,
 * `measureInWindow` only responds after a timeout, which would delay what a press opens.
 */
export const frameOf = (view: Pick<View, "getBoundingClientRect">): ScreenFrame => {
  const { x, y, width, height } = view.getBoundingClientRect();
  return { x, y, width, height };
};
