import { AppState as Native } from "react-native";
import type { AppState, AppStateName } from "./types";

const nameOf = (state: string | null): AppStateName =>
  state === "background" ? "background" : "active";

export const appState = {
  current: () => nameOf(Native.currentState),
  watch(onChange) {
    const subscription = Native.addEventListener("change", (state) => onChange(nameOf(state)));
    return () => subscription.remove();
  },
} satisfies AppState;
