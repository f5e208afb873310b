import type { ATTStatus } from "@/core/shared/ATTStatus";

/** Some systems let an application recognise a learner elsewhere only if the learner agrees. */
export interface TrackingConsent {
  status(): Promise<`${ATTStatus}`>;
  /** Ends with the learner's answer. */
  request(): Promise<void>;
  advertisingId(): Promise<string | undefined>;
}
