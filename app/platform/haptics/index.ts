import type { HapticFeedback, Haptics } from "./types";

const MILLISECONDS: Record<HapticFeedback, number> = {
  impactLight: 10,
  impactMedium: 20,
  impactHeavy: 35,
  keyboardPress: 5,
};

export const haptics = {
  // Desktop browsers have no vibration, whatever the type declaration says.
  trigger: (feedback) => void navigator.vibrate?.(MILLISECONDS[feedback]),
} satisfies Haptics;
