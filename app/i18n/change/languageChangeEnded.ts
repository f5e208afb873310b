import { CurrentLanguageStore } from "@/core/stores/CurrentLanguageStore";

/** For what must not meet a change of the learning language halfway. Ends at once when none runs. */
export const languageChangeEnded = (): Promise<void> =>
  new Promise((resolve) => {
    if (!CurrentLanguageStore.getState().isLoading) return resolve();
    const leave = CurrentLanguageStore.subscribe(({ isLoading }) => {
      if (isLoading) return;
      leave();
      resolve();
    });
  });
