import { useEffect } from "react";
import { listenToGlobalEvents } from "@/auth/session/listenToGlobalEvents";
import { watchFailures } from "@/auth/session/watchFailures";
import { watchForeground } from "@/auth/session/watchForeground";
import { sendPointsAfterStudying } from "@/learning/dailyGoal/sendPointsAfterStudying";
import { NotificationManager } from "@/learning/reminders/NotificationManager";
import { connectSyncToItsNeighbours } from "./connectSync";
import { listenToShakes } from "./listenToShakes";

connectSyncToItsNeighbours();

/**
 * All that goes on unasked, above all with the server; draws nothing. The first page doesn't wait for
 * its code, and migrations have the database to themselves: it comes once the first screen is chosen.
 */
export const DataExchange = () => {
  useEffect(listenToGlobalEvents, []);
  useEffect(watchForeground, []);
  useEffect(watchFailures, []);
  useEffect(NotificationManager.watchLeaving, []);
  useEffect(sendPointsAfterStudying, []);
  useEffect(listenToShakes, []);
  return null;
};
