/**
 * The maximum length of all SQL texts together. Each character takes up to 90 bytes of memory, so
 * this is 22 MB at worst.
 */
const MOST_CHARACTERS = 250_000;

/**
 * Keeps prepared statements for their next use. After `take`, callers must either put a statement
 * back or finalize it. If there are too many, the ones that haven't been used for longest are
 * removed.
 */
export class StatementCache<Statement extends object> {
  private readonly kept = new Map<string, Statement>();
  private characters = 0;

  take(sql: string): Statement | undefined {
    const statement = this.kept.get(sql);
    if (this.kept.delete(sql)) this.characters -= sql.length;
    return statement;
  }

  /**
   * Keeps a statement. Returns the statements that had to be removed, which the caller must
   * finalize.
   */
  put(sql: string, statement: Statement): Statement[] {
    const replaced = this.take(sql);
    const removed = replaced === undefined ? [] : [replaced];
    this.kept.set(sql, statement);
    this.characters += sql.length;
    for (const oldest of this.kept.keys()) {
      if (this.characters <= MOST_CHARACTERS) break;
      removed.push(this.take(oldest) as Statement);
    }
    return removed;
  }

  clear(): Statement[] {
    const removed = [...this.kept.values()];
    this.kept.clear();
    this.characters = 0;
    return removed;
  }
}
