import type { View } from "react-native";

/**
 * Prevents the click that browsers send after a touch. The touch has already closed the overlay, so
 * the click would press something on the page behind it.
 */
export const keepTouch = (view: View | null) => {
  const element = view as unknown as HTMLElement | null;
  element?.addEventListener("touchend", (event) => event.preventDefault());
};
