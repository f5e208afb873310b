import { useEffect } from "react";
import { listenToGlobalEvents } from "@/auth/session/listenToGlobalEvents";
import { watchForeground } from "@/auth/session/watchForeground";
import { connectSyncToItsNeighbours } from "./connectSync";

connectSyncToItsNeighbours();

/**
 * All that talks to the server unasked; draws nothing. The first page doesn't wait for its code, and
 * migrations have the database to themselves: it comes once the first screen is chosen.
 */
export const DataExchange = () => {
  useEffect(listenToGlobalEvents, []);
  useEffect(watchForeground, []);
  return null;
};
