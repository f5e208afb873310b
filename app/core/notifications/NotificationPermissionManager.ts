import { notifications } from "@/platform/notifications";

let isAsked = false;

/** Asks for the permission to show notifications. */
export class NotificationPermissionManager {
  /** Phones ask the learner at most twice. After that, this resolves to the earlier answer at once. */
  async ask(): Promise<boolean> {
    isAsked = true;
    return (await notifications.requestPermission()) === "granted";
  }

  /** For the sign-in. Doesn't ask again if the sign-up has already asked since the app was started. */
  async askOnce(): Promise<void> {
    if (!isAsked) await this.ask();
  }

  async isAllowed(): Promise<boolean> {
    return (await notifications.permission()) === "granted";
  }
}
