const KEPT_CALLS = 500;

export interface Call {
  name: string;
  values: unknown[];
}

/**
 * Stands in for an external service until a real one is plugged in. Records the latest calls and
 * sends nothing.
 */
export class CallRecorder {
  readonly calls: Call[] = [];

  record(name: string, ...values: unknown[]): void {
    this.calls.push({ name, values });
    if (this.calls.length > KEPT_CALLS) this.calls.shift();
  }

  /** Returns the arguments of each call with this name. */
  valuesOf(name: string): unknown[][] {
    return this.calls.filter((call) => call.name === name).map(({ values }) => values);
  }
}
