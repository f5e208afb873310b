/*
 * Reads the system time anew on each call.
 */
import type { Clock } from "./types";

export const clock = { now: () => Date.now() } satisfies Clock;
