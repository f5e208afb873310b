import { useContext } from "react";
import { useWindowDimensions } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { KeyboardHeight } from "@/core/ui/fields/KeyboardHeight";

const MIN_WIDTH_FOR_TWO = 600;

/** True in landscape, where the answer is next to the question. */
export function useIsLandscape(): boolean {
  const { width, height } = useWindowDimensions();
  return width > height && width >= MIN_WIDTH_FOR_TWO;
}

/**
 * Lower windows have the smallest footer, and the smallest header, which contains the title. These
 * only depend on the window, so that they stay the same from one question to the next.
 */
export const LOW = 480;

/** Returns the height between the system bars, without the keyboard. */
export function useFreeHeight(): number {
  const { top, bottom } = useSafeAreaInsets();
  return useWindowDimensions().height - top - bottom - useContext(KeyboardHeight);
}

/** Returns the width of the question, which is also the width of the answer. */
export function useColumnWidth(): number {
  const { left, right } = useSafeAreaInsets();
  const width = useWindowDimensions().width - left - right;
  if (useIsLandscape()) return width / 2;
  return width < MIN_WIDTH_FOR_TWO ? width : width * 0.8;
}

/** The margins on both sides of everything in a question. */
export const SIDE_MARGIN = { S_0: 16, L_744: 24 };
