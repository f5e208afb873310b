import type { Shakes } from "./types";

/** Not supported in browsers: computers can't be shaken, and phones ask for permission first. */
export const shakes = {
  areTold: false,
  watch: (_onShake) => () => {},
} satisfies Shakes;
