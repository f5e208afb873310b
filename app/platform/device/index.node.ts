/*
 * Provides device facts that `fakeDevice` can override. The getters read `held` on each call, so a
 * change applies at once.
 */
import type { DeviceFacts } from "./types";

interface FakeDevice {
  isTablet: boolean;
  isPhysical: boolean;
  osVersion: string | undefined;
  id: string;
  windowSize: { width: number; height: number };
}

const usual: FakeDevice = {
  isTablet: false,
  isPhysical: true,
  osVersion: "15",
  id: "test-device",
  windowSize: { width: 390, height: 844 },
};
let held = usual;

export const deviceFacts = {
  isTablet: () => held.isTablet,
  isPhysical: () => held.isPhysical,
  osVersion: () => held.osVersion,
  id: async () => held.id,
  windowSize: () => held.windowSize,
} satisfies DeviceFacts;

export function fakeDevice(facts: Partial<FakeDevice> = {}): void {
  // Starts from `usual`, not from the previous facts: after `{ isTablet: true }`, a call with only
  // an `id` makes it a phone again.
  held = { ...usual, ...facts };
}
