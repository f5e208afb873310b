/*
 * Implements the app's timers with the platform's own functions; `pause` waits for idle time where
 * the engine can report it, and otherwise uses a timeout without delay.
 */
import type { Timers } from "./types";

/**
 * In milliseconds. After this time a pause ends even if the app was never idle.
 */
const LONGEST_PAUSE = 100;

export const timers = {
  after: (milliseconds, action) => setTimeout(action, milliseconds),
  every: (milliseconds, action) => setInterval(action, milliseconds),
  cancel: (timer) => clearTimeout(timer),
  wait: (milliseconds) => new Promise((resolve) => setTimeout(resolve, milliseconds)),
  pause: () =>
    new Promise((resolve) => {
      if (!globalThis.requestIdleCallback) setTimeout(resolve);
      else requestIdleCallback(() => resolve(), { timeout: LONGEST_PAUSE });
    }),
} satisfies Timers;
