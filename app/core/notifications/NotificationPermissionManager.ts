import { notifications } from "@/platform/notifications";

let isAsked = false;

/** Whether the learner lets the application remind them. */
export class NotificationPermissionManager {
  /** Phones ask twice at most: then the earlier answer comes back at once. */
  async ask(): Promise<boolean> {
    isAsked = true;
    return (await notifications.requestPermission()) === "granted";
  }

  /** For who signs in: a sign-up has asked already, and nobody is asked again right after a refusal. */
  async askOnce(): Promise<void> {
    if (!isAsked) await this.ask();
  }

  async isAllowed(): Promise<boolean> {
    return (await notifications.permission()) === "granted";
  }
}
