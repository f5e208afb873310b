import type { CertificatePinning } from "./types";

/**
 * Nothing to do while the application runs. A browser lets no page choose among certificates, and
 * Android refuses unknown keys by itself: `tools/phone/withCertificatePins.js` builds them in.
 */
export const certificatePinning: CertificatePinning = {
  initialize: async () => {},
  watchFailures: () => () => {},
};
