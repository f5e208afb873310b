import { SQLITE_OK } from "./codes";

/** Turns errors into result codes for SQLite, and keeps the latest original error. */
export class Guard {
  private failure: unknown;

  run(codeOfFailure: number, action: () => unknown): number {
    try {
      action();
      return SQLITE_OK;
    } catch (error) {
      this.failure = error;
      return codeOfFailure;
    }
  }

  /** Returns the last error, but only once. */
  takeFailure(): unknown {
    const taken = this.failure;
    this.failure = undefined;
    return taken;
  }
}
