/** Another one each time: a promise holds on to all that waits for it. */
const never = () => new Promise<never>(() => {});

/** From one launch to its end. What a program asks of its device afterwards is never answered. */
export class DeviceLife {
  isOver = false;
  /** Statements until the sudden end. */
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

  /** The end comes before a statement, never in the middle of one. */
  async guardStatement<Result>(action: () => Promise<Result>): Promise<Result> {
    if (this.statementsLeft <= 0) this.end();
    this.statementsLeft -= 1;
    return this.guard(action);
  }
}
