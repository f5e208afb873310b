/** Values that whoever builds and operates the system supplies; they are never part of the code. */
export interface SecureConfig {
  /** An empty text for a name that the build lacks. */
  get(name: string): string;
}
