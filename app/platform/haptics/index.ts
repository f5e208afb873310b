import type { HapticFeedback, Haptics } from "./types";

const MILLISECONDS: Record<HapticFeedback, number> = {
  impactLight: 10,
  impactMedium: 20,
  impactHeavy: 35,
  keyboardPress: 5,
};

export const haptics = {
  // Some browsers don't have `vibrate`, although TypeScript's types say that it always exists.
  trigger: (feedback) => void navigator.vibrate?.(MILLISECONDS[feedback]),
} satisfies Haptics;
