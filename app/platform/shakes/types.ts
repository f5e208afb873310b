/** Detects that the learner shakes the device while the app is in the foreground. */
export interface Shakes {
  /** Whether shakes are detected. If not, no text may ask learners to shake the device. */
  areTold: boolean;
  /** Returns a function that removes the listener. */
  watch(onShake: () => void): () => void;
}
