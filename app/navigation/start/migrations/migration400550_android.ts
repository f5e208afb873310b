import { storedUserId } from "@/core/session/storedUserId";
import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";
import { StorageFactory } from "@/core/storage/StorageFactory";
import { Database } from "@/database/Database";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { moveOldDatabase } from "@/database/file/moveOldDatabase";
import { quarantineDamagedFile } from "@/database/file/quarantineDamagedFile";
import { migrateOldTables, OLD_USER_KEY } from "@/database/learnerRows/migrateOldTables";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { showTextsIn } from "@/i18n/showTextsIn";
import { files } from "@/platform/files";
import { readOldPreferences } from "@/platform/oldPreferences";
import { MigrationItemAbstract } from "./MigrationItemAbstract";

const NOBODY = -1;
const PREFERENCES_FILE = "Qolvera";
const COPIED_TEXTS = {
  AccessToken: STORAGE_KEYS.TOKEN.ACCESS,
  RefreshToken: STORAGE_KEYS.TOKEN.REFRESH,
};
const COPIED_NUMBERS = {
  accessExpiresIn: STORAGE_KEYS.TOKEN.EXPIRE_TIMESTAMP,
  refreshExpiresIn: STORAGE_KEYS.TOKEN.EXPIRE_REFRESH_TIMESTAMP,
  user_active_id: STORAGE_KEYS.USER.ID,
  last_sync_all: STORAGE_KEYS.SYNC.LAST,
};

/** Migrates the databases and settings of the oldest Android versions. */
export class migration400550_android extends MigrationItemAbstract {
  override readonly deviceType = "android";

  override getVersion() {
    return 400550;
  }

  /** Runs again after a failure. Must keep what the learner has done in the meantime. */
  override async up(): Promise<void> {
    const storage = StorageFactory.getDefault();
    // Only once: otherwise, a learner who has signed out after a failure would be signed in again.
    if (!storage.getNumber(OLD_USER_KEY)) {
      if (storedUserId() === undefined) await this.convertSettings();
      storage.setNumber(OLD_USER_KEY, storedUserId() ?? NOBODY);
    }
    await files.createDirectory(DatabaseFactory.getPathResolver().getInstalledDatabaseDirectory());
    const failures: unknown[] = [];
    for (const code of this.getLanguagesCodes()) {
      await this.takeOver(code).catch((error) => failures.push(error));
    }
    if (failures.length > 0) throw failures[0];
  }

  private async takeOver(code: string): Promise<void> {
    const checker = DatabaseFactory.getChecker();
    const isMoved = !(await checker.isInstalledForLanguage(code)) && (await moveOldDatabase(code));
    if (!isMoved && !(await checker.isInstalledForLanguage(code))) return;

    const path = DatabaseFactory.getPathResolver().getPathToInstalledFileForLanguageCode(code);
    await this.convertDatabase(path, isMoved).catch(async (error) => {
      await quarantineDamagedFile(path, error);
      throw error;
    });
  }

  /** Migrates one database. Opens it directly: the usual way would only log a failed migration. */
  private async convertDatabase(path: string, isMoved: boolean): Promise<void> {
    const database = new Database(undefined, path);
    try {
      await database.prepare();
      await migrateOldTables(database, storedUserId(), isMoved);
    } finally {
      await database.close();
    }
  }

  private async convertSettings(): Promise<void> {
    const old = await readOldPreferences(PREFERENCES_FILE);
    const storage = StorageFactory.getDefault();
    for (const [oldKey, key] of Object.entries(COPIED_TEXTS)) {
      if (old[oldKey] !== undefined) storage.setString(key, old[oldKey]);
    }
    for (const [oldKey, key] of Object.entries(COPIED_NUMBERS)) {
      if (old[oldKey] !== undefined) storage.setNumber(key, Number(old[oldKey]));
    }
    const userId = storage.getNumber(STORAGE_KEYS.USER.ID);
    const language = LanguageFactory.getByCode(String(old[`userPrimaryLang${userId}`]));
    if (!language) return;
    LanguageFactory.setCurrent(language);
    await showTextsIn(language);
  }
}
