import type { View } from "react-native";

/** A browser ends a touch with a click on what lies there by then: here the page behind. */
export const keepTouch = (view: View | null) => {
  const element = view as unknown as HTMLElement | null;
  element?.addEventListener("touchend", (event) => event.preventDefault());
};
