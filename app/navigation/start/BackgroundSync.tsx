import { useEffect } from "react";
import { listenToGlobalEvents } from "@/auth/session/listenToGlobalEvents";
import { retryFailedSyncs } from "@/auth/session/retryFailedSyncs";
import { syncOnForeground } from "@/auth/session/syncOnForeground";
import { sendPointsAfterStudying } from "@/learning/dailyGoal/sendPointsAfterStudying";
import { NotificationManager } from "@/learning/reminders/NotificationManager";
import { connectSync } from "./connectSync";
import { listenToShakes } from "./listenToShakes";

connectSync();

/**
 * Starts what runs in the background, above all sync. Renders nothing. Mounted after migrations,
 * which need the database for themselves, and after the first page, which it would delay.
 */
export const BackgroundSync = () => {
  useEffect(listenToGlobalEvents, []);
  useEffect(syncOnForeground, []);
  useEffect(retryFailedSyncs, []);
  useEffect(NotificationManager.watchLeaving, []);
  useEffect(sendPointsAfterStudying, []);
  useEffect(listenToShakes, []);
  return null;
};
