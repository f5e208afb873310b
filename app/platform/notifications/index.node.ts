/*
 * Keeps scheduled notifications in memory and lets tests choose the permission. Asking for it
 * returns the held value and changes nothing.
 */
import { cancel, schedule } from "./pending";
import type { LocalNotifications, NotificationPermission } from "./types";

export { pendingNotifications } from "./pending";

let held: NotificationPermission = "granted";

export const notifications = {
  permission: async () => held,
  requestPermission: async () => held,
  schedule,
  cancel,
} satisfies LocalNotifications;

export function fakeNotificationPermission(permission: NotificationPermission = "granted"): void {
  held = permission;
}
