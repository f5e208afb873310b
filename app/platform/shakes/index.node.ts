/*
 * Lets tests simulate a shake: `shakeDevice` calls the functions that are being watched with at
 * that moment.
 */
import type { Shakes } from "./types";

const watchers = new Set<() => void>();

export const shakes = {
  areTold: true,
  watch(onShake) {
    watchers.add(onShake);
    return () => void watchers.delete(onShake);
  },
} satisfies Shakes;

export function shakeDevice(): void {
  for (const tell of [...watchers]) tell();
}
