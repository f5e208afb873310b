/*
 * Translates a haptic type into the platform's name for it and triggers that feedback. A type
 * without an entry does nothing.
 */
import { haptics } from "@/platform/haptics";
import type { HapticFeedback } from "@/platform/haptics/types";
import { HapticType } from "./HapticType";

const FEEDBACK: Partial<Record<number, HapticFeedback>> = {
  [HapticType.LIGHT]: "impactLight",
  [HapticType.MEDIUM]: "impactMedium",
  [HapticType.HEAVY]: "impactHeavy",
  [HapticType.KEYBOARD]: "keyboardPress",
};

export class HapticAction {
  static go(type: HapticType): void {
    const feedback = FEEDBACK[type];
    // Tests the name and not the type, because `LIGHT` is 0.
    if (feedback) haptics.trigger(feedback);
  }
}
