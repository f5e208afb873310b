export type IconDirection = "left" | "right" | "up" | "down";

/** Turns a drawing that points right. */
export const TURNED: Record<IconDirection, string> = {
  right: "rotate(0 12 12)",
  down: "rotate(90 12 12)",
  left: "rotate(180 12 12)",
  up: "rotate(270 12 12)",
};
