import type { StoreApi } from "zustand/vanilla";

/** Ends once the store's state is as wanted: at once when it already is. */
export const stateReached = <State>(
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
