import { CurrentLanguageStore } from "@/core/stores/CurrentLanguageStore";
import { waitForState } from "@/core/stores/waitForState";

/** Resolves when no language change is running. */
export const waitForLanguageChange = (): Promise<void> =>
  waitForState(CurrentLanguageStore, ({ isLoading }) => !isLoading);
