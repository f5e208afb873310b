import { timers } from "@/platform/timers";

const USUALLY_DRAWN = 300;

/** What the first page doesn't need waits for this, so that the page has the device to itself. */
export const afterFirstPage = () => timers.wait(USUALLY_DRAWN);
