import {
  AndroidHaptics,
  ImpactFeedbackStyle,
  impactAsync,
  performAndroidHapticsAsync,
} from "expo-haptics";
import type { HapticFeedback, Haptics } from "./types";

const TRIGGERS: Record<HapticFeedback, () => Promise<void>> = {
  impactLight: () => impactAsync(ImpactFeedbackStyle.Light),
  impactMedium: () => impactAsync(ImpactFeedbackStyle.Medium),
  impactHeavy: () => impactAsync(ImpactFeedbackStyle.Heavy),
  keyboardPress: () => performAndroidHapticsAsync(AndroidHaptics.Keyboard_Press),
};

export const haptics = {
  trigger(feedback) {
    // This fails on devices that can't vibrate, which doesn't matter.
    TRIGGERS[feedback]().catch(() => undefined);
  },
} satisfies Haptics;
