import { inBackground } from "@/api/inBackground";
import { LogFactory } from "@/core/logging/LogFactory";
import { LogTag } from "@/core/shared/LogTag";
import { isStudying } from "@/core/stores/StudyingStore";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { uncheckedDatabases } from "@/database/file/uncheckedDatabases";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { files } from "@/platform/files";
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
    return !/malformed/i.test(String(error));
  }
}

/** All that the learner did goes to the server first, as at a sign-out, and comes back into the new file. */
async function replaceDatabase(code: string): Promise<void> {
  const manager = SynchronizeManager.getInstance();
  await manager.sync(SyncSpot.LOGOUT);
  const path = DatabaseFactory.getPathResolver().getPathToInstalledFileForLanguageCode(code);
  const aside = `${path}.damaged`;
  await betweenTransactions(async () => {
    await DatabaseFactory.forceCloseDatabase();
    await files.move(path, aside);
  });
  try {
    const languages = new LanguageManagerFactory().getManager();
    await languages.changeLanguage(code, { skipSynchronization: true });
  } finally {
    // Without a network the damaged one serves on.
    const isReplaced = await DatabaseFactory.getChecker().isInstalledForLanguage(code);
    await (isReplaced ? files.delete(aside) : files.move(aside, path));
  }
  inBackground(manager.sync(SyncSpot.All), [LogTag.SYNC]);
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
    await replaceDatabase(code);
  }
  uncheckedDatabases.delete(code);
}
