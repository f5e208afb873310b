import type { CertificatePinning } from "./types";

/**
 * Does nothing while the app is running. Browsers don't let pages check certificates. On Android,
 * the keys are part of the build (see `tools/phone/withCertificatePins.js`), and the system refuses
 * all others.
 */
export const certificatePinning: CertificatePinning = {
  initialize: async () => {},
  watchFailures: () => () => {},
};
