import { clock } from "../clock";
import { timers } from ".";
import type { Timer } from "./types";

/** In milliseconds. Timers can be late by this much on a busy device. */
const TOLERANCE = 1000;

/**
 * Calls `giveUp` after a timeout, unless the returned function is called before. On phones, timers
 * don't run in the background, so the timeout may have passed when the learner returns. In this
 * case, the timeout starts again, because nothing could arrive meanwhile.
 */
export function startTimeout(milliseconds: number, giveUp: () => void): () => void {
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
