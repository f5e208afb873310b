/*
 * Follows calls across `await`s with Node's `AsyncLocalStorage`.
 */
import { AsyncLocalStorage } from "node:async_hooks";
import type { CallScope } from "./types";

export function createCallScope(): CallScope {
  const runs = new AsyncLocalStorage<{ isOver: boolean }>();
  return {
    run: (work) => {
      const run = { isOver: false };
      return runs.run(run, () =>
        work().finally(() => {
          // Code that `work` started without awaiting still finds this object later, so the flag
          // is what makes `isInside` false for it.
          run.isOver = true;
        }),
      );
    },
    isInside: () => runs.getStore()?.isOver === false,
  };
}
