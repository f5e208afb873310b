import type { CertificatePinning } from "./types";

/** A browser keeps its own list of certificates and lets no page change it. */
export const certificatePinning: CertificatePinning = {
  initialize: async () => {},
  watchFailures: () => () => {},
};
