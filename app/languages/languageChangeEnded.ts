import { CurrentLanguageStore } from "@/core/stores/CurrentLanguageStore";
import { stateReached } from "@/core/stores/stateReached";

/** Resolves when no language change is running. */
export const languageChangeEnded = (): Promise<void> =>
  stateReached(CurrentLanguageStore, ({ isLoading }) => !isLoading);
