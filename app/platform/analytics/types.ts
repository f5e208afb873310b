export interface AnalyticsSettings {
  address: string;
  /** So many events travel together. */
  flushQueueSize: number;
  /** Whether the service itself reports that the application was installed, opened or closed. */
  isTrackingLifecycle: boolean;
}

/** Learns who uses the application, and how. Queueing and delivery are the service's own concern. */
export interface Analytics {
  start(writeKey: string, settings: AnalyticsSettings): Promise<void>;
  /** Without a user the traits belong to whoever was identified before. */
  identify(userId: string | undefined, traits: Record<string, unknown>): Promise<void>;
  /** Says that the visitor so far is this user. */
  alias(userId: string): Promise<void>;
  track(event: string, properties?: Record<string, unknown>): Promise<void>;
  screen(name: string): Promise<void>;
  /** From now on the visitor is somebody else, with another anonymous id. */
  forget(): Promise<void>;
  anonymousId(): Promise<string | undefined>;
}
