import type { Clock } from "./types";

let read = () => Date.now();

export const clock = { now: () => read() } satisfies Clock;

/** Sets the time in a test. Call it without an argument to use the real time again. */
export function fakeClock(now: () => number = () => Date.now()): void {
  read = now;
}
