export type HapticFeedback = "impactLight" | "impactMedium" | "impactHeavy" | "keyboardPress";

export interface Haptics {
  /** Does nothing on a device that cannot vibrate. */
  trigger(feedback: HapticFeedback): void;
}
