import type { Timers } from "./types";

export const timers = {
  after: (milliseconds, action) => setTimeout(action, milliseconds),
  every: (milliseconds, action) => setInterval(action, milliseconds),
  cancel: (timer) => clearTimeout(timer),
  wait: (milliseconds) => new Promise((resolve) => setTimeout(resolve, milliseconds)),
} satisfies Timers;
