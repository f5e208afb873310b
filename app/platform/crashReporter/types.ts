/** Collects what happened before a crash, and who met it. */
export interface CrashReporter {
  log(line: string): void;
  setUserId(id: string): Promise<void>;
  setAttributes(attributes: Record<string, string>): Promise<void>;
  /** Neither the id nor an attribute stays. */
  forgetUser(): Promise<void>;
}
