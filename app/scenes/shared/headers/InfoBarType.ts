/**
 * Each value equals its own key, so logged values stay readable.
 */
export enum InfoBarType {
  CENTERED = "CENTERED",
  RIGHT = "RIGHT",
}
