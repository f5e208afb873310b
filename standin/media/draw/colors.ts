import { PALETTE } from "../../../app/assets/draw/palette";

/** The app's colors, and some more for the drawings. */
export const COLORS = {
  ...PALETTE,
  leaf: "#3a9a2c",
  wood: "#c98b55",
  brown: "#7d4b2e",
  crust: "#e2a862",
  cream: "#fff1cf",
  paper: "#eef5ff",
  steel: "#b4c5de",
  rose: "#ffb3b5",
  wine: "#a8324a",
} as const;
