/**
 * Kinds of haptic feedback, used as keys by `HapticAction`.
 */
export enum HapticType {
  LIGHT,
  MEDIUM,
  HEAVY,
  KEYBOARD,
}
