import { notifications } from "@/platform/notifications";

/** Whether the learner lets the application remind them. */
export class NotificationPermissionManager {
  /** Nobody is asked twice: an earlier answer comes back at once. */
  async ask(): Promise<boolean> {
    return (await notifications.requestPermission()) === "granted";
  }

  async isAllowed(): Promise<boolean> {
    return (await notifications.permission()) === "granted";
  }
}
