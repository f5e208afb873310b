import type { StoreApi } from "zustand/vanilla";

/** Resolves as soon as the store's state meets the condition. */
export const waitForState = <State>(
  store: StoreApi<State>,
  isWanted: (state: State) => boolean,
): Promise<void> =>
  new Promise((resolve) => {
    if (isWanted(store.getState())) return resolve();
    const leave = store.subscribe((state) => {
      if (!isWanted(state)) return;
      leave();
      resolve();
    });
  });
