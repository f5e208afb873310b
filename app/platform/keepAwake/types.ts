/**
 * Keeps the screen on. Otherwise, devices turn it off if they aren't touched for a while, which
 * also pauses the app.
 */
export interface KeepAwake {
  /** Keeps the screen on until the returned function is called. */
  keepOn(): () => void;
}
