export type SqlValue = string | number | boolean | null;

/** A row's values by column label, in the statement's order. */
export type SqlRow = Record<string, string | number | null>;

export interface SqlResult {
  changes: number;
  lastInsertRowId: number;
}

/** Statements run one after another, in the order in which they were given. */
export interface SqliteConnection {
  run(sql: string, values?: readonly SqlValue[]): Promise<SqlResult>;
  all(sql: string, values?: readonly SqlValue[]): Promise<SqlRow[]>;
  /**
   * The fast way to write many rows: one prepared statement for all of them. Where it names a row as
   * `VALUES (?,?)`, phones take all rows at once.
   */
  runMany(sql: string, rows: readonly (readonly SqlValue[])[]): Promise<SqlResult>;
  close(): Promise<void>;
}

export interface Sqlite {
  /** Whether another window of the browser has the files: `open` answers when that one is closed. */
  isHeldElsewhere(): Promise<boolean>;
  /**
   * Throws when no file lies at the path: databases are downloaded, never made here (an empty file
   * is an empty database). Close it before its file is moved, replaced or deleted: browsers refuse
   * that for an open one.
   */
  open(path: string): Promise<SqliteConnection>;
}
