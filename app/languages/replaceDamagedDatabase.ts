import { inBackground } from "@/api/inBackground";
import { LogFactory } from "@/core/logging/LogFactory";
import { LogTag } from "@/core/shared/LogTag";
import { isStudying } from "@/core/stores/StudyingStore";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { moveDatabase } from "@/database/file/moveDatabase";
import { damagedPathOf, isDamage } from "@/database/file/putAsideDamagedFile";
import { uncheckedDatabases } from "@/database/file/uncheckedDatabases";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { betweenTransactions } from "@/sync/inTransaction";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { SyncSpot } from "@/sync/SyncSpot";
import { LanguageManagerFactory } from "./LanguageManagerFactory";

const TABLES = "SELECT name FROM sqlite_master WHERE type = 'table' AND name NOT LIKE 'TMP_%'";

/** Table by table, so that screens can read in between. */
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

/** What the learner did is taken over into the new file. The result says whether there is one. */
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
    // Without a network the damaged one serves on.
    if (!isReplaced) await moveDatabase(aside, path);
  }
  if (isReplaced) inBackground(SynchronizeManager.getInstance().sync(SyncSpot.All), [LogTag.SYNC]);
  return isReplaced;
}

/**
 * Reads through a database that came lately, once. That takes its time on a slow phone, so nobody waits
 * for it: most files are whole.
 */
export async function replaceDamagedDatabase(): Promise<void> {
  const { code } = LanguageFactory.getCurrent();
  if (!uncheckedDatabases.has(code)) return;
  const isWhole = await isDatabaseWhole();
  // The language may have changed meanwhile, or a lesson begun.
  if (LanguageFactory.getCurrent().code !== code || isStudying()) return;
  if (!isWhole) {
    LogFactory.getOuter().error(`The database ${code} is damaged`, [LogTag.DATABASE]);
    // Refused when something is exchanged just now.
    if (!(await replaceDatabase(code))) return;
  }
  uncheckedDatabases.delete(code);
}
