import type { AppState, AppStateName } from "./types";

const current = (): AppStateName => (document.hidden ? "background" : "active");

/** If the page is hidden, the app counts as being in the background. */
export const appState = {
  current,
  watch(onChange) {
    const report = () => onChange(current());
    document.addEventListener("visibilitychange", report);
    return () => document.removeEventListener("visibilitychange", report);
  },
} satisfies AppState;
