import { openDatabaseSync } from "expo-sqlite";

/**
 * Nobody tells the engine that the learner has travelled. It remembers the local time of 32 stretches of
 * some weeks each, and asks the system only for dates outside of them: twice as many make it forget all.
 */
export function followTimeZone(): void {
  // The system is sure to notice its new zone only when it is asked in the way of the database.
  const database = openDatabaseSync(":memory:");
  database.execSync("SELECT datetime('now', 'localtime')");
  database.closeSync();
  for (let year = 1971; year < 2035; year++) new Date(year, 0).getTimezoneOffset();
}
