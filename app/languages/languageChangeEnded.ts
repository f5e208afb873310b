import { CurrentLanguageStore } from "@/core/stores/CurrentLanguageStore";
import { stateReached } from "@/core/stores/stateReached";

/** For what must not meet a change of the learning language halfway. Ends at once when none runs. */
export const languageChangeEnded = (): Promise<void> =>
  stateReached(CurrentLanguageStore, ({ isLoading }) => !isLoading);
