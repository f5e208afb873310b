import type { CallScope } from "./types";

/**
 * Only Node can tell where a call comes from. Elsewhere, all calls count as coming from outside.
 */
export const createCallScope = (): CallScope => ({
  run: (work) => work(),
  isInside: () => false,
});
