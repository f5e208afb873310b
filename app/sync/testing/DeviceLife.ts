/**
 * A promise that never settles. Each call returns a new one, because a shared promise would keep
 * everything that waits for it in memory.
 */
const never = () => new Promise<never>(() => {});

/**
 * One run of the app on a device, from its launch until it ends or is killed. Afterwards, its
 * requests and SQL statements never return.
 */
export class DeviceLife {
  isOver = false;
  /** The number of SQL statements until the app is killed. */
  statementsLeft = Number.POSITIVE_INFINITY;
  readonly ended: Promise<void>;
  private tellEnd = () => {};

  constructor() {
    this.ended = new Promise((resolve) => {
      this.tellEnd = resolve;
    });
  }

  end(): void {
    this.isOver = true;
    this.tellEnd();
  }

  async guard<Result>(action: () => Result | Promise<Result>): Promise<Result> {
    if (this.isOver) return never();
    const result = await action();
    return this.isOver ? never() : result;
  }

  /** The app can be killed before a statement, but not during one. */
  async guardStatement<Result>(action: () => Promise<Result>): Promise<Result> {
    if (this.statementsLeft <= 0) this.end();
    this.statementsLeft -= 1;
    return this.guard(action);
  }
}
