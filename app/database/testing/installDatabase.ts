/*
 * Gives tests a real database file to open, with the language pair set to match it.
 */
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { files } from "@/platform/files/index.node";
import { databaseFile } from "../../../standin/database/databaseFile";
import { DatabaseFactory } from "../DatabaseFactory";

/** Installs the sample database of a language pair, and makes it the current pair. */
export async function installDatabase(code = "es-en"): Promise<void> {
  // Close before writing, so that no open connection is left on the file that is replaced below.
  await DatabaseFactory.forceCloseDatabase();
  const resolver = DatabaseFactory.getPathResolver();
  await files.createDirectory(resolver.getInstalledDatabaseDirectory());
  await files.writeBytes(
    resolver.getPathToInstalledFileForLanguageCode(code),
    await databaseFile(code, Date.now()),
  );
  // A code without a language of its own selects the default one.
  LanguageFactory.setCurrent(LanguageFactory.getByCode(code) ?? LanguageFactory.getDefault());
}
