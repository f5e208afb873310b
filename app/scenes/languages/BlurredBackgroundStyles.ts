/*
 * Styles for a full-screen page with a layer of 40% black stretched over it.
 */
import { createStyleSheet } from "@/core/ui/theme";

export const BlurredBackgroundStyles = createStyleSheet(() => ({
  screen: { flex: 1 },
  layer: {
    position: "absolute",
    top: 0,
    left: 0,
    width: "100%",
    height: "100%",
    backgroundColor: "rgba(0, 0, 0, 0.4)",
  },
  touchArea: { flex: 1 },
}));
