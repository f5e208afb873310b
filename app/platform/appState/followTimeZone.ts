import { openDatabaseSync } from "expo-sqlite";

/**
 * Makes `Date` use the device's new time zone when the learner has traveled. The JavaScript engine
 * caches the time difference for 32 periods of some weeks each, and isn't told of the change.
 * Reading 64 other dates clears this cache.
 */
export function followTimeZone(): void {
  // The system may only notice the new time zone when SQLite asks for the local time.
  const database = openDatabaseSync(":memory:");
  database.execSync("SELECT datetime('now', 'localtime')");
  database.closeSync();
  for (let year = 1971; year < 2035; year++) new Date(year, 0).getTimezoneOffset();
}
