/**
 * Settings such as keys and addresses, which are passed to the build and are never part of the
 * code.
 */
export interface SecureConfig {
  /** Returns an empty text if there is no such setting. */
  get(name: string): string;
}
