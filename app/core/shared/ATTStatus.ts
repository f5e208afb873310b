/** The learner's answer to being tracked, in the words of the platform. */
export enum ATTStatus {
  AUTHORIZED = "authorized",
  DENIED = "denied",
  NOT_DETERMINED = "notDetermined",
  NOT_SUPPORTED = "notSupported",
  RESTRICTED = "restricted",
}
