/** The learner's answer to being tracked, in the words of the platform. */
export enum ATTStatus {
  AUTHORIZED = "authorized",
  DENIED = "denied",
  NOT_DETERMINED = "notDetermined",
  NOT_SUPPORTED = "notSupported",
  RESTRICTED = "restricted",
}

/** Some systems let an application recognise a learner elsewhere only if the learner agrees. */
export interface TrackingConsent {
  status(): Promise<`${ATTStatus}`>;
  /** Ends with the learner's answer. */
  request(): Promise<void>;
  advertisingId(): Promise<string | undefined>;
}
