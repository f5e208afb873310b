/*
 * Calls `listenToGlobalEvents` when mounted, hands its result to React as the cleanup, and renders
 * nothing.
 */
import { useEffect } from "react";
import { listenToGlobalEvents } from "@/auth/session/listenToGlobalEvents";

export const GlobalEventListener = () => {
  useEffect(listenToGlobalEvents, []);
  return null;
};
