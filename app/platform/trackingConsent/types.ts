/** Whether the learner has agreed to be tracked. The values are those of the system. */
export enum ATTStatus {
  AUTHORIZED = "authorized",
  DENIED = "denied",
  NOT_DETERMINED = "notDetermined",
  NOT_SUPPORTED = "notSupported",
  RESTRICTED = "restricted",
}

/** Asks for the learner's consent to be recognized in other apps, which some systems require. */
export interface TrackingConsent {
  status(): Promise<`${ATTStatus}`>;
  /** Resolves when the learner has answered. */
  request(): Promise<void>;
  advertisingId(): Promise<string | undefined>;
}
