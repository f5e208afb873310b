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
 * Everything that runs in the background, above all sync. Renders nothing. Loaded after the first
 * screen is chosen, so that the first page needn't wait for its code, and migrations have the
 * database to themselves.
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
