import type { Database } from "../Database";

interface TableField {
  name: string;
  type: string;
  /** The column's position in the primary key, starting at 1, or 0 if it isn't part of the key. */
  pk: number;
}

interface TableIndex {
  name: string;
  unique: number;
}

/** Creates, changes and describes tables. Names aren't escaped, so never pass text from outside. */
export class DatabaseTableManager {
  constructor(private readonly database: Database) {}

  async clearTable(table: string): Promise<void> {
    await this.database.execute(`DELETE FROM ${table}`);
  }

  async createTable(table: string, columns: Record<string, string>): Promise<void> {
    const definitions = Object.entries(columns).map(([name, type]) => `${name} ${type}`);
    await this.database.execute(`CREATE TABLE IF NOT EXISTS ${table} (${definitions.join(", ")})`);
  }

  /**
   * Creates a table for full-text search. `indexedBeginnings` are the lengths of word beginnings
   * that get an index, which makes searching for them faster.
   */
  async createVirtualTable(
    table: string,
    columns: readonly string[],
    indexedBeginnings: readonly number[] = [],
  ): Promise<void> {
    const options = ["tokenize=unicode61"];
    if (indexedBeginnings.length > 0) options.push(`prefix="${indexedBeginnings}"`);
    await this.database.execute(
      `CREATE VIRTUAL TABLE IF NOT EXISTS ${table} USING fts4(${[...columns, ...options].join(", ")})`,
    );
  }

  async dropTable(table: string): Promise<void> {
    await this.database.execute(`DROP TABLE IF EXISTS ${table}`);
  }

  getLastId(table: string, column = "pk"): Promise<number | undefined> {
    return this.database.getValue<number>(
      `SELECT ${column} FROM ${table} ORDER BY ${column} DESC LIMIT 1`,
    );
  }

  getTableFields(table: string): Promise<TableField[]> {
    return this.database.getList<TableField>(`PRAGMA table_info(${table})`);
  }

  getTableIndexes(table: string): Promise<TableIndex[]> {
    return this.database.getList<TableIndex>(`PRAGMA index_list(${table})`);
  }

  async isExists(table: string): Promise<boolean> {
    const name = await this.database.getValue(
      "SELECT name FROM sqlite_master WHERE type = 'table' AND name = ?",
      [table],
    );
    return name !== undefined;
  }

  async renameTable(oldName: string, newName: string): Promise<void> {
    await this.database.execute(`ALTER TABLE ${oldName} RENAME TO ${newName}`);
  }

  /**
   * Rebuilds the table without these columns, because older versions of SQLite can't drop columns.
   */
  async dropFields(table: string, dropped: readonly string[]): Promise<void> {
    const droppedNames = dropped.map((name) => name.toLowerCase());
    const fields = await this.getTableFields(table);
    const kept = fields.filter(({ name }) => !droppedNames.includes(name.toLowerCase()));
    if (kept.length === 0) throw "Cannot delete all fields from the table";
    if (!kept.some(({ pk }) => pk > 0)) throw "Cannot delete all primary keys from the table";
    const indexes = await this.getIndexesWithout(table, droppedNames);
    await this.database.transactionStart();
    try {
      await this.rebuild(table, kept);
      for (const index of indexes) await this.database.execute(index);
    } catch (error) {
      // On a full disk, SQLite has already rolled back the transaction.
      await this.database.transactionRollback().catch(() => {});
      throw error;
    }
    await this.database.transactionEnd();
  }

  /**
   * Returns the statements that create the table's indexes, except for indexes over these columns.
   */
  private getIndexesWithout(table: string, columns: readonly string[]): Promise<string[]> {
    return this.database.getColumn<string>(
      `SELECT sql FROM sqlite_master
       WHERE type = 'index' AND tbl_name = ? AND sql IS NOT NULL AND NOT EXISTS (
         SELECT 1 FROM pragma_index_info(sqlite_master.name) part
         WHERE lower(part.name) IN (${columns.map(() => "?").join(",")}))`,
      [table, ...columns],
    );
  }

  private async rebuild(table: string, kept: readonly TableField[]): Promise<void> {
    const columns = Object.fromEntries(
      kept.map(({ name, type, pk }) => [name, pk > 0 ? `${type} PRIMARY KEY` : type]),
    );
    const names = Object.keys(columns).join(", ");
    const next = `${table}_temp`;
    await this.createTable(next, columns);
    await this.database.execute(`INSERT INTO ${next} (${names}) SELECT ${names} FROM ${table}`);
    await this.dropTable(table);
    await this.renameTable(next, table);
  }
}
