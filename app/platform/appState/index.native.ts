import { AppState as Native } from "react-native";
import { followTimeZone } from "./followTimeZone";
import type { AppState, AppStateName } from "./types";

const nameOf = (state: string | null): AppStateName =>
  state === "background" ? "background" : "active";

// Added before all other listeners, so that they already use the new time zone.
Native.addEventListener("change", (state) => {
  if (nameOf(state) === "active") followTimeZone();
});

export const appState = {
  current: () => nameOf(Native.currentState),
  watch(onChange) {
    const subscription = Native.addEventListener("change", (state) => onChange(nameOf(state)));
    return () => subscription.remove();
  },
} satisfies AppState;
