import { cancel, schedule } from "./pending";
import type { LocalNotifications } from "./types";

/** Browsers never show these notifications, so they need no permission. */
export const notifications = {
  permission: async () => "granted",
  requestPermission: async () => "granted",
  schedule,
  cancel,
} satisfies LocalNotifications;
