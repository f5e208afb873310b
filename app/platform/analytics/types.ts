export interface AnalyticsSettings {
  address: string;
  /** The number of events that are sent together. */
  flushQueueSize: number;
  /** Whether the service automatically reports that the app was installed, opened or closed. */
  isTrackingLifecycle: boolean;
}

/** Records how each learner uses the app. The service itself queues and sends the events. */
export interface Analytics {
  start(writeKey: string, settings: AnalyticsSettings): Promise<void>;
  /** Without a user ID, the traits are added to the current user. */
  identify(userId: string | undefined, traits: Record<string, unknown>): Promise<void>;
  /** Links the anonymous visitor to this user. */
  alias(userId: string): Promise<void>;
  track(event: string, properties?: Record<string, unknown>): Promise<void>;
  screen(name: string): Promise<void>;
  /** Forgets the user. Later events belong to a new anonymous visitor. */
  forget(): Promise<void>;
  anonymousId(): Promise<string | undefined>;
}
