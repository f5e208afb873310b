import { useIsFocused } from "@react-navigation/native";
import { useSyncExternalStore } from "react";
import { appState } from "@/platform/appState";

/** No while another page covers this one, or the learner is in another application. */
export function useIsSeen(): boolean {
  const isInFront = useIsFocused();
  const isActive = useSyncExternalStore(appState.watch, appState.current) === "active";
  return isInFront && isActive;
}
