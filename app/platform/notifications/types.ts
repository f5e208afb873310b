/** The status that the system reports. Only "granted" allows notifications. */
export type NotificationPermission = "granted" | "denied" | "undetermined";

export interface LocalNotification {
  title: string;
  body: string;
  time: Date;
}

/** Notifications that the device shows without a server, such as reminders. */
export interface LocalNotifications {
  permission(): Promise<NotificationPermission>;
  /** Asks the learner for permission, unless the system no longer allows asking. */
  requestPermission(): Promise<NotificationPermission>;
  /** Shows the notification once, at its time. Resolves to its ID. */
  schedule(notification: LocalNotification): Promise<string>;
  /** Does nothing if the notification has already been shown or canceled. */
  cancel(id: string): Promise<void>;
}
