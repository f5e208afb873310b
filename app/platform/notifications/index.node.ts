import type { LocalNotifications, NotificationPermission } from "./types";

let held: NotificationPermission = "granted";

export const notifications = {
  permission: async () => held,
  requestPermission: async () => held,
} satisfies LocalNotifications;

export function holdNotificationPermission(permission: NotificationPermission = "granted"): void {
  held = permission;
}
