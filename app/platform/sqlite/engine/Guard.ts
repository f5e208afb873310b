import { SQLITE_OK } from "./codes";

/** The engine knows failures only as numbers: what was thrown is kept here. */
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

  /** What was thrown last; each failure is given only once. */
  takeFailure(): unknown {
    const taken = this.failure;
    this.failure = undefined;
    return taken;
  }
}
