import type { SqlRow, SqlValue } from "@/platform/sqlite/types";

const WRITTEN_TABLE =
  /^\s*(?:(?:INSERT|REPLACE)(?: OR \w+)? INTO|DELETE FROM|UPDATE(?: OR \w+)?)\s+(\w+)/i;
const READ_TABLES = /\b(?:FROM|JOIN)\s+(\w+)/gi;
const LEAVES_ROWS = /^\s*(?:BEGIN|COMMIT|SAVEPOINT|RELEASE)\b/i;

/**
 * Keeps the latest long list that was asked for, as the whole vocabulary, until one of its tables is
 * written to. Each opened file has one of its own, so that a change of language ends it.
 */
export class KeptList {
  private readonly writes = new Map<string, number>();
  private key = "";
  private rows: Promise<SqlRow[]> | undefined;

  /** Called before each statement that writes: the list is read behind it, or again. */
  noteWrite(text: string): void {
    if (LEAVES_ROWS.test(text)) return;
    const table = WRITTEN_TABLE.exec(text)?.[1]?.toLowerCase();
    if (table) this.writes.set(table, (this.writes.get(table) ?? 0) + 1);
    // As a rollback: what it undoes may have been read before.
    else this.rows = undefined;
  }

  async get(
    text: string,
    values: readonly SqlValue[],
    read: () => Promise<SqlRow[]>,
  ): Promise<SqlRow[]> {
    const tables = [...text.matchAll(READ_TABLES)].map(([, table = ""]) => table.toLowerCase());
    const key = JSON.stringify([text, values, tables.map((table) => this.writes.get(table))]);
    if (!this.rows || this.key !== key) {
      this.key = key;
      this.rows = read();
    }
    const rows = this.rows;
    try {
      // Whoever gets the records adds examples and the like to them.
      return (await rows).map((row) => ({ ...row }));
    } catch (error) {
      if (this.rows === rows) this.rows = undefined;
      throw error;
    }
  }
}
