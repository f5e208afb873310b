/** In the words of the system; everything but "granted" means no. */
export type NotificationPermission = "granted" | "denied" | "undetermined";

/** Notifications that the device shows by itself, such as reminders. */
export interface LocalNotifications {
  permission(): Promise<NotificationPermission>;
  /** The system asks the learner, if it still may. */
  requestPermission(): Promise<NotificationPermission>;
}
