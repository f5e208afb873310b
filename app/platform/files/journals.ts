/**
 * A killed application leaves these beside a database. They must not outlive it: the next database
 * at its path would take their pages for its own.
 */
export const journalsOf = (path: string) =>
  ["-journal", "-wal", "-shm"].map((ending) => path + ending);
