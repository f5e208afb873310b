/** The learner shakes the device, while the application is in front. */
export interface Shakes {
  /** Where nothing tells of a shake, no text may ask for one. */
  areTold: boolean;
  /** The result ends the watch. */
  watch(onShake: () => void): () => void;
}
