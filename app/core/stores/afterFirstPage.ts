import { timers } from "@/platform/timers";
import { CurrentLanguageStore } from "./CurrentLanguageStore";
import { FirstPageStore } from "./FirstPageStore";
import { waitForState } from "./waitForState";

const USUALLY_DRAWN = 300;
/** In milliseconds. Limits the wait, because another page may cover the first one. */
const SURELY_DRAWN = 2000;

/**
 * Resolves when the first page has been drawn: after the launch, a sign-in or a language change,
 * which creates all pages again. Await it before work that the page doesn't need, so that the work
 * doesn't slow the page down.
 */
export async function afterFirstPage(): Promise<void> {
  await waitForState(CurrentLanguageStore, ({ isLoading }) => !isLoading);
  await timers.wait(USUALLY_DRAWN);
  const drawn = waitForState(FirstPageStore, ({ isDrawn }) => isDrawn);
  await Promise.race([drawn, timers.wait(SURELY_DRAWN)]);
}
