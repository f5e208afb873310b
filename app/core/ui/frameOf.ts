import type { View } from "react-native";
import type { ScreenFrame } from "@/core/routes/RouteParams";

/**
 * Where a view lies in the window, told at once. A browser answers `measureInWindow` only after the
 * next frame, so that what a press opens would come a frame late.
 */
export const frameOf = (view: Pick<View, "getBoundingClientRect">): ScreenFrame => {
  const { x, y, width, height } = view.getBoundingClientRect();
  return { x, y, width, height };
};
