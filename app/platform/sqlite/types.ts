export type SqlValue = string | number | boolean | null;

/** The values of a row by column label, in the order of the statement. */
export type SqlRow = Record<string, string | number | null>;

export interface SqlResult {
  changes: number;
  lastInsertRowId: number;
}

/** Statements run one after another, in the order of the calls. */
export interface SqliteConnection {
  run(sql: string, values?: readonly SqlValue[]): Promise<SqlResult>;
  all(sql: string, values?: readonly SqlValue[]): Promise<SqlRow[]>;
  /**
   * The fastest way to write many rows, because the statement is only prepared once. If it contains
   * `VALUES (?,?)`, phones even write all rows in one call.
   */
  runMany(sql: string, rows: readonly (readonly SqlValue[])[]): Promise<SqlResult>;
  close(): Promise<void>;
}

export interface Sqlite {
  /**
   * Whether another browser window has the databases open. `open` waits until that window is
   * closed.
   */
  isHeldElsewhere(): Promise<boolean>;
  /**
   * Throws if there is no file at the path, because databases are downloaded, not created here. An
   * empty file is an empty database. Close the connection before you move, replace or delete the
   * file: browsers refuse that while it is open.
   */
  open(path: string): Promise<SqliteConnection>;
}
