export interface LedgerEntry<Row> {
  row: Row;
  /** The second in which the server learnt of it, and from which sign-in. */
  changed: number;
  by: number;
}

/** Rows by key, seen from one device: it is told what the others changed, not what it said itself. */
export class Ledger<Row> {
  constructor(
    private readonly entries: Map<string, LedgerEntry<Row>>,
    private readonly now: () => number,
    private readonly session: number,
  ) {}

  put(key: string | number, row: Row): void {
    this.entries.set(String(key), { row, changed: this.now(), by: this.session });
  }

  get(key: string | number): Row | undefined {
    return this.entries.get(String(key))?.row;
  }

  delete(key: string | number): void {
    this.entries.delete(String(key));
  }

  all(): Row[] {
    return [...this.entries.values()].map(({ row }) => row);
  }

  /** Everything for date 0, and for a date in the future: that device's clock was wrong before. */
  news(date: unknown): Row[] {
    const from = Number(date) > this.now() ? 0 : Number(date) || 0;
    return [...this.entries.values()]
      .filter(({ changed, by }) => from === 0 || (changed >= from && by !== this.session))
      .map(({ row }) => row);
  }
}
