export interface LedgerEntry<Row> {
  row: Row;
  /** When the server received the row, in seconds. */
  changed: number;
  /** The session that sent the row; 0 if the server itself has written it. */
  by: number;
}

/** One kind of a learner's data, as seen from one session (one of the learner's devices). */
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

  /**
   * The rows that other sessions have changed since `date`. Returns all rows if `date` is 0, or in
   * the future, which means that the device's clock was wrong.
   */
  news(date: unknown): Row[] {
    const from = Number(date) > this.now() ? 0 : Number(date) || 0;
    return [...this.entries.values()]
      .filter(({ changed, by }) => from === 0 || (changed >= from && by !== this.session))
      .map(({ row }) => row);
  }
}
