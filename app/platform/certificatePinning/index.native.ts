/*
 * Passes certificate pinning on to a native module that may be absent from the build. In that case
 * `initialize` rejects, while `watchFailures` adds no listener and still returns a function that
 * can be called without effect.
 */
import { requireOptionalNativeModule } from "expo";
import type { CertificatePinning, PinningFailure } from "./types";

interface PinningModule {
  initialize(domain: string, publicKeyHashes: readonly string[]): Promise<void>;
  addListener(event: "onFailure", onFailure: (failure: PinningFailure) => void): { remove(): void };
}

const module = requireOptionalNativeModule<PinningModule>("CertificatePinning");

export const certificatePinning = {
  async initialize(domain, publicKeyHashes) {
    if (!module) throw new Error("This build can't pin certificates");
    await module.initialize(domain, publicKeyHashes);
  },
  watchFailures(onFailure) {
    const subscription = module?.addListener("onFailure", onFailure);
    return () => subscription?.remove();
  },
} satisfies CertificatePinning;
