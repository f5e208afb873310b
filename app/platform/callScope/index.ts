import type { CallScope } from "./types";

/**
 * Only Node can tell whether a call comes from inside `run`. Here, all calls count as coming from
 * outside.
 */
export const createCallScope = (): CallScope => ({
  run: (work) => work(),
  isInside: () => false,
});
