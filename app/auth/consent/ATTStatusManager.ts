/*
 * Passes calls on to `trackingConsent` and derives from the status whether the learner still has
 * to be asked.
 */
import { trackingConsent } from "@/platform/trackingConsent";
import { ATTStatus } from "@/platform/trackingConsent/types";

/** Manages the learner's consent to being tracked across apps. */
export class ATTStatusManager {
  async getStatus(): Promise<ATTStatus> {
    return (await trackingConsent.status()) as ATTStatus;
  }

  /**
   * Doesn't return the learner's choice: read it with `getStatus` afterwards.
   */
  requestATT(): Promise<void> {
    return trackingConsent.request();
  }

  async isATTShouldBePresented(): Promise<boolean> {
    return (await this.getStatus()) === ATTStatus.NOT_DETERMINED;
  }

  getIDFA(): Promise<string | undefined> {
    return trackingConsent.advertisingId();
  }
}
