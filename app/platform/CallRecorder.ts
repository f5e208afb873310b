const KEPT_CALLS = 500;

export interface Call {
  name: string;
  values: unknown[];
}

/**
 * Takes the place of an outside service until an operator plugs in a real one: it keeps the latest
 * calls and sends nothing.
 */
export class CallRecorder {
  readonly calls: Call[] = [];

  record(name: string, ...values: unknown[]): void {
    this.calls.push({ name, values });
    if (this.calls.length > KEPT_CALLS) this.calls.shift();
  }

  /** What each call of this name was given. */
  valuesOf(name: string): unknown[][] {
    return this.calls.filter((call) => call.name === name).map(({ values }) => values);
  }
}
