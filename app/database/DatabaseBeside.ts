import type { Database } from "./Database";

/** A file that is open beside the current one. */
export class DatabaseBeside {
  readonly opened: Promise<Database>;
  private closing: Promise<void> | undefined;

  constructor(
    readonly code: string,
    database: Database,
  ) {
    this.opened = database.prepare().then(() => database);
  }

  /** Whoever asks gets the same end: only then the file can be opened again. */
  close(): Promise<void> {
    this.closing ??= this.opened.then(
      (database) => database.close(),
      () => {},
    );
    return this.closing;
  }
}
