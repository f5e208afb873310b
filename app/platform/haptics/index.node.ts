import type { HapticFeedback, Haptics } from "./types";

/** Each feedback asked for since the last `holdHaptics`. */
export let triggered: HapticFeedback[] = [];

export const haptics = {
  trigger: (feedback) => void triggered.push(feedback),
} satisfies Haptics;

export function holdHaptics(): void {
  triggered = [];
}
