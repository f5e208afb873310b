export type IconDirection = "left" | "right" | "up" | "down";

/** SVG transforms that turn a right-pointing icon. */
export const TURNED: Record<IconDirection, string> = {
  right: "rotate(0 12 12)",
  down: "rotate(90 12 12)",
  left: "rotate(180 12 12)",
  up: "rotate(270 12 12)",
};
