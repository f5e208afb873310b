import { useIsFocused } from "@react-navigation/native";
import { useSyncExternalStore } from "react";
import { appState } from "@/platform/appState";

/** False while another page covers this one, or while the app is in the background. */
export function useIsSeen(): boolean {
  const isInFront = useIsFocused();
  const isActive = useSyncExternalStore(appState.watch, appState.current) === "active";
  return isInFront && isActive;
}
