import { FirstPageStore } from "@/core/stores/FirstPageStore";
import { stateReached } from "@/core/stores/stateReached";
import { timers } from "@/platform/timers";

const USUALLY_DRAWN = 300;
/** Something else may lie over the first page, as after a link: then it tells nothing. */
const SURELY_DRAWN = 2000;

/** What the first page doesn't need waits for this, so that the page has the device to itself. */
export async function afterFirstPage(): Promise<void> {
  await timers.wait(USUALLY_DRAWN);
  const drawn = stateReached(FirstPageStore, ({ isDrawn }) => isDrawn);
  await Promise.race([drawn, timers.wait(SURELY_DRAWN)]);
}
