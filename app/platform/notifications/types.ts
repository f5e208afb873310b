/** In the words of the system; everything but "granted" means no. */
export type NotificationPermission = "granted" | "denied" | "undetermined";

export interface LocalNotification {
  title: string;
  body: string;
  time: Date;
}

/** Notifications that the device shows by itself, such as reminders. */
export interface LocalNotifications {
  permission(): Promise<NotificationPermission>;
  /** The system asks the learner, if it still may. */
  requestPermission(): Promise<NotificationPermission>;
  /** Shows it once. The answer is its id. */
  schedule(notification: LocalNotification): Promise<string>;
  /** Does nothing when it was shown or cancelled before. */
  cancel(id: string): Promise<void>;
}
