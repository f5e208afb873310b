import { inBackground } from "@/api/inBackground";
import { LogFactory } from "@/core/logging/LogFactory";
import { LogTag } from "@/core/shared/LogTag";
import { isStudying } from "@/core/stores/StudyingStore";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { moveDatabase } from "@/database/file/moveDatabase";
import { damagedPathOf, isDamage } from "@/database/file/quarantineDamagedFile";
import { uncheckedDatabases } from "@/database/file/uncheckedDatabases";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { betweenTransactions } from "@/sync/inTransaction";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { SyncSpot } from "@/sync/SyncSpot";
import { LanguageManagerFactory } from "./LanguageManagerFactory";

const TABLES = "SELECT name FROM sqlite_master WHERE type = 'table' AND name NOT LIKE 'TMP_%'";

/** Checks one table at a time, so that screens can read from the database in between. */
async function isDatabaseWhole(): Promise<boolean> {
  try {
    for (const table of await CurrentDatabase.getColumn<string>(TABLES)) {
      const [finding] = await CurrentDatabase.getColumn<string>(`PRAGMA quick_check("${table}")`);
      if (finding !== "ok") return false;
    }
    return true;
  } catch (error) {
    return !isDamage(error);
  }
}

/**
 * Downloads a new file and moves the learner's data into it. Resolves to false if `changeLanguage`
 * refuses, for example during a sync.
 */
async function replaceDatabase(code: string): Promise<boolean> {
  const path = DatabaseFactory.getPathResolver().getPathToInstalledFileForLanguageCode(code);
  const aside = damagedPathOf(path);
  let isReplaced = false;
  await betweenTransactions(async () => {
    await DatabaseFactory.forceCloseDatabase();
    await moveDatabase(path, aside);
  });
  try {
    const languages = new LanguageManagerFactory().getManager();
    await languages.changeLanguage(code, { skipSynchronization: true });
  } finally {
    isReplaced = await DatabaseFactory.getChecker().isInstalledForLanguage(code);
    // If there is no new file, for example offline, go on with the damaged one.
    if (!isReplaced) await moveDatabase(aside, path);
  }
  if (isReplaced) inBackground(SynchronizeManager.getInstance().sync(SyncSpot.All), [LogTag.SYNC]);
  return isReplaced;
}

/**
 * Checks a newly downloaded database once, and replaces it if it is damaged. Runs in the
 * background, because it takes a while on a slow phone and few files are damaged.
 */
export async function replaceDamagedDatabase(): Promise<void> {
  const { code } = LanguageFactory.getCurrent();
  if (!uncheckedDatabases.has(code)) return;
  const isWhole = await isDatabaseWhole();
  // Try again later if the language has changed meanwhile, or the learner has started a lesson.
  if (LanguageFactory.getCurrent().code !== code || isStudying()) return;
  if (!isWhole) {
    LogFactory.getOuter().error(`The database ${code} is damaged`, [LogTag.DATABASE]);
    // The change is refused while a sync is running: try again later.
    if (!(await replaceDatabase(code))) return;
  }
  uncheckedDatabases.delete(code);
}
