export interface PushClick {
  /** What the notification opens. */
  url?: string;
  /** What the sender added for the application. */
  additionalData?: Readonly<Record<string, unknown>>;
}

/** Delivers notifications that the service sends to learners. */
export interface Push {
  /** The service's client logs all it does, and never tells where the device is. */
  start(appId: string, onClick: (click: PushClick | undefined) => void): void;
  /** From now on this device gets what is sent to this user. */
  logIn(userId: string): void;
  logOut(): void;
  addTags(tags: Readonly<Record<string, string>>): void;
}
