import { FileSystem, SystemDirectoryType } from "@/core/files/FileSystem";
import { attempt } from "@/core/logging/attempt";
import { storedUserId } from "@/core/session/storedUserId";
import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";
import { StorageFactory } from "@/core/storage/StorageFactory";
import { Database } from "@/database/Database";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { moveDatabase } from "@/database/file/moveDatabase";
import { putAsideDamagedFile } from "@/database/file/putAsideDamagedFile";
import { TABLES } from "@/database/schema/TABLES";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { showTextsIn } from "@/i18n/showTextsIn";
import { files } from "@/platform/files";
import { readOldPreferences } from "@/platform/oldPreferences";
import { MigrationItemAbstract } from "./MigrationItemAbstract";

/** Old table to the one that takes its rows. */
const COPIED_TABLES = { QVUser_a: TABLES.USER, QVFluency_a: TABLES.FLUENCY };
const EMPTIED_TABLES = [TABLES.DOWNLOADED, TABLES.PROGRESS];
const DROPPED_TABLES = ["QVPoster", "QVSpeechAudio", "Dialogue_viewed", "Quiz_started"];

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

async function hasTable(database: Database, ...names: string[]): Promise<boolean> {
  const anyName = names.map(() => "?").join(",");
  const sql = `SELECT COUNT(*) FROM sqlite_master WHERE type = 'table' AND name IN (${anyName})`;
  return Boolean(await database.getValue(sql, names));
}

/** Takes over the databases and settings of the oldest versions for Android. */
export class migration400550_android extends MigrationItemAbstract {
  override readonly deviceType = "android";

  override getVersion() {
    return 400550;
  }

  /** May run again after a failure: what the learner did in between is newer than the old data. */
  override async up(): Promise<void> {
    if (storedUserId() === undefined) await this.convertSettings();
    await files.createDirectory(DatabaseFactory.getPathResolver().getInstalledDatabaseDirectory());
    const failures: unknown[] = [];
    for (const code of this.getLanguagesCodes()) {
      await this.takeOver(code).catch((error) => failures.push(error));
    }
    if (failures.length > 0) throw failures[0];
  }

  private async takeOver(code: string): Promise<void> {
    const checker = DatabaseFactory.getChecker();
    const isMoved = !(await checker.isInstalledForLanguage(code)) && (await this.moveFile(code));
    if (!isMoved && !(await checker.isInstalledForLanguage(code))) return;

    const path = DatabaseFactory.getPathResolver().getPathToInstalledFileForLanguageCode(code);
    await this.convertDatabase(path, isMoved).catch(async (error) => {
      await putAsideDamagedFile(path, error);
      throw error;
    });
  }

  /** Until its learner is copied, the usual opening would take it for nobody's, and empty it. */
  private async convertDatabase(path: string, isMoved: boolean): Promise<void> {
    const database = new Database(undefined, path);
    try {
      await database.prepare();
      if (!isMoved && !(await hasTable(database, ...DROPPED_TABLES))) return;
      await this.copyOldRows(database);
      await this.forgetOtherLearners(database);
      for (const table of EMPTIED_TABLES) await database.execute(`DELETE FROM ${table}`);
      for (const table of DROPPED_TABLES) await database.execute(`DROP TABLE IF EXISTS ${table}`);
    } finally {
      await database.close();
    }
  }

  /** Whether there was one. */
  private async moveFile(code: string): Promise<boolean> {
    const oldDirectory = new FileSystem().getSystemDirectory(SystemDirectoryType.LIBRARY);
    const oldPath = `${oldDirectory}Qolvera_${code}.sqlite`;
    if (!(await files.exists(oldPath))) return false;
    const resolver = DatabaseFactory.getPathResolver();
    await moveDatabase(oldPath, resolver.getPathToInstalledFileForLanguageCode(code));
    return true;
  }

  /** An old table that can't be copied stays: its rows may be all that is left of a learner's work. */
  private async copyOldRows(database: Database): Promise<void> {
    for (const [oldTable, table] of Object.entries(COPIED_TABLES)) {
      if (!(await hasTable(database, oldTable))) continue;
      await attempt(`Copying ${oldTable}`, async () => {
        await database.execute(`INSERT OR IGNORE INTO ${table} SELECT * FROM ${oldTable}`);
        await database.execute(`DROP TABLE ${oldTable}`);
      });
    }
  }

  /** The next opening would take a database that several people used for somebody else's, and empty it. */
  private async forgetOtherLearners(database: Database): Promise<void> {
    const learnerId = storedUserId() ?? null;
    await database.execute(
      `DELETE FROM ${TABLES.USER} WHERE pk <> ? AND ? IN (SELECT pk FROM ${TABLES.USER})`,
      [learnerId, learnerId],
    );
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
