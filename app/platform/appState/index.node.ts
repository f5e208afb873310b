/*
 * Keeps the app state in a variable that `fakeAppState` sets before it reports to the watchers.
 */
import type { AppState, AppStateName } from "./types";

let state: AppStateName = "active";
const watchers = new Set<(state: AppStateName) => void>();

export const appState = {
  current: () => state,
  watch(onChange) {
    watchers.add(onChange);
    return () => void watchers.delete(onChange);
  },
} satisfies AppState;

export function fakeAppState(next: AppStateName = "active"): void {
  state = next;
  // Loops over a copy, so a watcher added by a report isn't called in the same round.
  for (const report of [...watchers]) report(next);
}
