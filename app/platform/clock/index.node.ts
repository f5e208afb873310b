import type { Clock } from "./types";

let read = () => Date.now();

export const clock = { now: () => read() } satisfies Clock;

/** Lets a test say what time it is; without an argument the real clock runs again. */
export function holdClock(now: () => number = () => Date.now()): void {
  read = now;
}
