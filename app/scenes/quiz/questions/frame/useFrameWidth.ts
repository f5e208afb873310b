import { useWindowDimensions } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

/** Returns the width of the screen without the parts for the camera and the system's buttons. */
export function useFrameWidth(): number {
  const { left, right } = useSafeAreaInsets();
  return useWindowDimensions().width - left - right;
}
