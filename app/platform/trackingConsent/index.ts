import type { TrackingConsent } from "./types";

/** Android and browsers don't ask for consent, and without consent, nobody is tracked. */
export const trackingConsent = {
  status: async () => "notSupported",
  request: async () => {},
  advertisingId: async () => undefined,
} satisfies TrackingConsent;
