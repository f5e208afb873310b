import type { KeepAwake } from "./types";

export const keepAwake = {
  keepOn() {
    // Some browsers don't support this, and all refuse it for hidden pages.
    const lock = globalThis.navigator?.wakeLock?.request("screen").catch(() => undefined);
    return () => void lock?.then((held) => held?.release());
  },
} satisfies KeepAwake;
