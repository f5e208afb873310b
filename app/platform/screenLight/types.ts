/** A device turns its screen off when nobody touches it for a while, and pauses the application. */
export interface ScreenLight {
  /** It stays on until the result is called. */
  keepOn(): () => void;
}
