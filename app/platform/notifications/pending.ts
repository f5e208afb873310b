import type { LocalNotification } from "./types";

let lastId = 0;

/** The scheduled notifications in browsers and tests, which never show them. */
export const pendingNotifications = new Map<string, LocalNotification>();

export async function schedule(notification: LocalNotification): Promise<string> {
  lastId += 1;
  pendingNotifications.set(String(lastId), notification);
  return String(lastId);
}

export async function cancel(id: string): Promise<void> {
  pendingNotifications.delete(id);
}
