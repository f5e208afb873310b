import type { CertificatePinning } from "./types";

/**
 * Does nothing. Browsers don't let pages check certificates. On Android, the accepted keys are part
 * of the build (see `tools/android/withCertificatePins.js`), and the system refuses servers with
 * other keys.
 */
export const certificatePinning: CertificatePinning = {
  initialize: async () => {},
  watchFailures: () => () => {},
};
