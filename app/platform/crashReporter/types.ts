/** Collects log lines and information about the user for crash reports. */
export interface CrashReporter {
  log(line: string): void;
  setUserId(id: string): Promise<void>;
  setAttributes(attributes: Record<string, string>): Promise<void>;
  /** Removes the user's ID and all attributes. */
  forgetUser(): Promise<void>;
}
