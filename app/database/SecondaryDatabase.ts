import type { Database } from "./Database";

/** A database that is open in addition to the current one, for background work. */
export class SecondaryDatabase {
  readonly opened: Promise<Database>;
  private closing: Promise<void> | undefined;

  constructor(
    readonly code: string,
    database: Database,
  ) {
    this.opened = database.prepare().then(() => database);
  }

  /** Resolves when the file is closed and can be opened again. Can be called several times. */
  close(): Promise<void> {
    this.closing ??= this.opened.then(
      (database) => database.close(),
      () => {},
    );
    return this.closing;
  }
}
