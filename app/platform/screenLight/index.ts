import type { ScreenLight } from "./types";

export const screenLight = {
  keepOn() {
    // Not every browser can, and none does for a page that isn't seen.
    const lock = globalThis.navigator?.wakeLock?.request("screen").catch(() => undefined);
    return () => void lock?.then((held) => held?.release());
  },
} satisfies ScreenLight;
