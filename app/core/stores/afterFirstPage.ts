import { timers } from "@/platform/timers";
import { CurrentLanguageStore } from "./CurrentLanguageStore";
import { FirstPageStore } from "./FirstPageStore";
import { stateReached } from "./stateReached";

const USUALLY_DRAWN = 300;
/** Something else may lie over the first page, as after a link: then it tells nothing. */
const SURELY_DRAWN = 2000;

/**
 * What the first page doesn't need waits for this, so that the page has the device to itself: at the
 * start, after a sign-in, and after a change of language, which builds all pages anew.
 */
export async function afterFirstPage(): Promise<void> {
  await stateReached(CurrentLanguageStore, ({ isLoading }) => !isLoading);
  await timers.wait(USUALLY_DRAWN);
  const drawn = stateReached(FirstPageStore, ({ isDrawn }) => isDrawn);
  await Promise.race([drawn, timers.wait(SURELY_DRAWN)]);
}
