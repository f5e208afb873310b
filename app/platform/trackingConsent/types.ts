/** Whether the learner has agreed to be tracked, with the names that the platform uses. */
export enum ATTStatus {
  AUTHORIZED = "authorized",
  DENIED = "denied",
  NOT_DETERMINED = "notDetermined",
  NOT_SUPPORTED = "notSupported",
  RESTRICTED = "restricted",
}

/** Some systems only let apps recognize a learner in other apps if the learner agrees. */
export interface TrackingConsent {
  status(): Promise<`${ATTStatus}`>;
  /** Resolves when the learner has answered. */
  request(): Promise<void>;
  advertisingId(): Promise<string | undefined>;
}
