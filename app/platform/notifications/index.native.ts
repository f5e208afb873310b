/*
 * Passes permission requests and notifications on to Expo, reducing its permission answers to
 * their status.
 */
import {
  cancelScheduledNotificationAsync,
  getPermissionsAsync,
  requestPermissionsAsync,
  SchedulableTriggerInputTypes,
  scheduleNotificationAsync,
} from "expo-notifications";
import type { LocalNotifications } from "./types";

export const notifications = {
  permission: async () => (await getPermissionsAsync()).status,
  requestPermission: async () => (await requestPermissionsAsync()).status,
  // Only the title and body become content. The time is taken out and serves as the trigger's
  // date.
  schedule: ({ time, ...content }) =>
    scheduleNotificationAsync({
      content,
      trigger: { type: SchedulableTriggerInputTypes.DATE, date: time },
    }),
  cancel: cancelScheduledNotificationAsync,
} satisfies LocalNotifications;
