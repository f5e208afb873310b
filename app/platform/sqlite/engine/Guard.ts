import { SQLITE_OK } from "./codes";

/** Returns errors to SQLite as result codes, and remembers the original errors. */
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
