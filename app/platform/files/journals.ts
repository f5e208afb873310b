/**
 * The files that remain next to a database if the app is killed. Delete them before another
 * database takes its place: SQLite would add their contents to the new database.
 */
export const journalsOf = (path: string) =>
  ["-journal", "-wal", "-shm"].map((ending) => path + ending);
