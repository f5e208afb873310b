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
  last_sync_all: STORAGE_KEYS.SYNC.LAST,
  // Must be stored last: a learner with an ID counts as signed in.
  user_active_id: STORAGE_KEYS.USER.ID,
};

/** Migrates the databases and settings of the oldest Android versions. */
export class migration400550_android extends MigrationItemAbstract {
  override readonly deviceType = "android";

  override getVersion() {
    return 400550;
  }

  /** Runs again after a failure. Must keep what the learner has done in the meantime. */
  override async up(): Promise<void> {
    // Only once: otherwise, a learner who has signed out after a failure would be signed in again.
    if (!StorageFactory.getDefault().getNumber(OLD_USER_KEY)) await this.convertSettings();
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

  /** Copies the old settings, unless somebody is signed in already. */
  private async convertSettings(): Promise<void> {
    const storage = StorageFactory.getDefault();
    const signedInId = storedUserId();
    const old = signedInId === undefined ? await readOldPreferences(PREFERENCES_FILE) : {};
    const { user_active_id: oldId = 0 } = old;
    // Must be stored first: if the rest can't be stored, the next learner to sign in would otherwise
    // get the old data.
    storage.setNumber(OLD_USER_KEY, signedInId ?? (Number(oldId) || NOBODY));
    for (const [oldKey, key] of Object.entries(COPIED_TEXTS)) {
      if (old[oldKey] !== undefined) storage.setString(key, old[oldKey]);
    }
    const language = LanguageFactory.getByCode(String(old[`userPrimaryLang${oldId}`]));
    if (language) LanguageFactory.setCurrent(language);
    for (const [oldKey, key] of Object.entries(COPIED_NUMBERS)) {
      if (old[oldKey] !== undefined) storage.setNumber(key, Number(old[oldKey]));
    }
    if (language) await showTextsIn(language);
  }
}
