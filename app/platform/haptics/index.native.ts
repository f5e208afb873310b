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
    // A device without a vibrator refuses; nobody waits for a vibration.
    TRIGGERS[feedback]().catch(() => undefined);
  },
} satisfies Haptics;
