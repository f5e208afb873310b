import { clock } from "../clock";
import { timers } from ".";
import type { Timer } from "./types";

/** Milliseconds by which a busy device may be late. */
const TOLERANCE = 1000;

/**
 * Waits for what may never come; the result ends the wait. On phones time stands still in the
 * background, and whatever is due by then would run at once: nothing had a chance to come, so the wait
 * begins anew.
 */
export function giveUpAfter(milliseconds: number, giveUp: () => void): () => void {
  let timer: Timer | undefined;
  const wait = () => {
    const due = clock.now() + milliseconds;
    timer = timers.after(milliseconds, () => {
      if (clock.now() > due + TOLERANCE) wait();
      else giveUp();
    });
  };
  wait();
  return () => timers.cancel(timer);
}
