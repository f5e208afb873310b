export interface PushClick {
  /** The link that the notification opens. */
  url?: string;
  /** Data that the sender has added for the app. */
  additionalData?: Readonly<Record<string, unknown>>;
}

/** Receives the notifications that a service sends to learners. */
export interface Push {
  /** Starts the service with full logging, and without access to the device's location. */
  start(appId: string, onClick: (click: PushClick | undefined) => void): void;
  /** From now on, this device receives the notifications for this user. */
  logIn(userId: string): void;
  logOut(): void;
  addTags(tags: Readonly<Record<string, string>>): void;
}
