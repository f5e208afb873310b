import { cancel, schedule } from "./pending";
import type { LocalNotifications } from "./types";

/** Browsers remind nobody of anything, so there is nothing to ask for. */
export const notifications = {
  permission: async () => "granted",
  requestPermission: async () => "granted",
  schedule,
  cancel,
} satisfies LocalNotifications;
