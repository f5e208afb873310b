/** A list of values holds most memory: some 90 bytes for each character. */
const MOST_CHARACTERS = 250_000;

/**
 * Statements wait here, prepared, for their next use. Whoever takes one out puts it back or ends
 * it. Those unused for longest make room: a statement's text tells roughly how much memory it holds.
 */
export class StatementCache<Statement extends object> {
  private readonly kept = new Map<string, Statement>();
  private characters = 0;

  take(sql: string): Statement | undefined {
    const statement = this.kept.get(sql);
    if (this.kept.delete(sql)) this.characters -= sql.length;
    return statement;
  }

  /** Gives the statements for which there is no room any more. */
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
