import type { Shakes } from "./types";

/** Most browsers run on devices that nobody shakes, and the others ask for a permission first. */
export const shakes = {
  areTold: false,
  watch: (_onShake) => () => {},
} satisfies Shakes;
