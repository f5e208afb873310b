/*
 * Records pinning requests instead of applying them, and reports failures when `fail` is called.
 * `fakeCertificatePinning` starts over with no calls or watchers.
 */
import type { CertificatePinning, PinningFailure } from "./types";

interface FakePinning {
  /** The arguments of all calls of `initialize`, newest last. */
  readonly calls: { domain: string; publicKeyHashes: readonly string[] }[];
  fail(failure: PinningFailure): void;
}

let calls: FakePinning["calls"] = [];
let refusal: Error | undefined;
const watchers = new Set<(failure: PinningFailure) => void>();

export const certificatePinning = {
  async initialize(domain, publicKeyHashes) {
    // Recorded before the refusal, so refused calls are listed too.
    calls.push({ domain, publicKeyHashes });
    if (refusal) throw refusal;
  },
  watchFailures(onFailure) {
    watchers.add(onFailure);
    return () => void watchers.delete(onFailure);
  },
} satisfies CertificatePinning;

export function fakeCertificatePinning(refuseWith?: Error): FakePinning {
  // A new array instead of an emptied one, so a fake returned earlier keeps its own calls.
  calls = [];
  refusal = refuseWith;
  watchers.clear();
  return {
    calls,
    fail: (failure) => {
      for (const report of [...watchers]) report(failure);
    },
  };
}
