import type { TrackingConsent } from "./types";

/** Neither Android nor browsers ask for consent, and without it nobody is tracked. */
export const trackingConsent = {
  status: async () => "notSupported",
  request: async () => {},
  advertisingId: async () => undefined,
} satisfies TrackingConsent;
