import { useWindowDimensions } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

/** What a camera and the system's buttons leave of the screen's width. */
export function useFrameWidth(): number {
  const { left, right } = useSafeAreaInsets();
  return useWindowDimensions().width - left - right;
}
