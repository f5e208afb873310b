import { notifications } from "@/platform/notifications";

let isAsked = false;

/** Asks for the permission to show notifications. */
export class NotificationPermissionManager {
  /** Phones show the question at most twice. Later calls resolve immediately. */
  async ask(): Promise<boolean> {
    isAsked = true;
    return (await notifications.requestPermission()) === "granted";
  }

  /** Does nothing if `ask` has been called since the app started, for example by the sign-up. */
  async askOnce(): Promise<void> {
    if (!isAsked) await this.ask();
  }

  async isAllowed(): Promise<boolean> {
    return (await notifications.permission()) === "granted";
  }
}
