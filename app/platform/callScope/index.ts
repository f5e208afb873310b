import type { CallScope } from "./types";

/** No engine but Node's can tell: there every call counts as made from outside. */
export const createCallScope = (): CallScope => ({
  run: (work) => work(),
  isInside: () => false,
});
