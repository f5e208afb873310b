/*
 * Simulates a network whose state tests set with `fakeNetwork`. It starts connected.
 */
import type { Network } from "./types";

let connected = true;
const watchers = new Set<(isConnected: boolean) => void>();

export const network = {
  isConnected: async () => connected,
  ipAddress: async () => "",
  watch(onChange) {
    watchers.add(onChange);
    return () => void watchers.delete(onChange);
  },
} satisfies Network;

export function fakeNetwork(isConnected = true): void {
  connected = isConnected;
  // Watchers are called even if the state is the same as before.
  for (const report of [...watchers]) report(isConnected);
}
