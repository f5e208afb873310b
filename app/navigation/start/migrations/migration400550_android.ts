import { FileSystem, SystemDirectoryType } from "@/core/files/FileSystem";
import { LogFactory } from "@/core/logging/LogFactory";
import { storedUserId } from "@/core/session/storedUserId";
import { LogTag } from "@/core/shared/LogTag";
import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";
import { StorageFactory } from "@/core/storage/StorageFactory";
import { Database } from "@/database/Database";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { moveDatabase } from "@/database/file/moveDatabase";
import { putAsideDamagedFile } from "@/database/file/putAsideDamagedFile";
import { OLD_LEARNER_TABLES, TABLES } from "@/database/schema/TABLES";
import { DatabaseTableManager } from "@/database/writing/DatabaseTableManager";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { showTextsIn } from "@/i18n/showTextsIn";
import { files } from "@/platform/files";
import { readOldPreferences } from "@/platform/oldPreferences";
import { MigrationItemAbstract } from "./MigrationItemAbstract";

const EMPTIED_TABLES = [TABLES.DOWNLOADED, TABLES.PROGRESS];
/** While one of these tables exists, the database hasn't been migrated completely. */
const DROPPED_TABLES = [
  "QVPoster",
  "QVSpeechAudio",
  "Dialogue_viewed",
  "Quiz_started",
  OLD_LEARNER_TABLES.USER,
];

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

async function columnsOf(database: Database, table: string): Promise<string[]> {
  const fields = await new DatabaseTableManager(database).getTableFields(table);
  return fields.map(({ name }) => name.toLowerCase());
}

/** Migrates the databases and settings of the oldest Android versions. */
export class migration400550_android extends MigrationItemAbstract {
  override readonly deviceType = "android";

  override getVersion() {
    return 400550;
  }

  /** After a failure, this runs again. The learner's data since then is newer and must be kept. */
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

  /** Doesn't open the database as usual: without the learner's row, it would be emptied. */
  private async convertDatabase(path: string, isMoved: boolean): Promise<void> {
    const database = new Database(undefined, path);
    try {
      await database.prepare();
      if (!isMoved && !(await hasTable(database, ...DROPPED_TABLES))) return;
      await database.inTransaction(() => this.copyLearner(database));
      await this.copyAnswers(database);
      for (const table of EMPTIED_TABLES) await database.execute(`DELETE FROM ${table}`);
      for (const table of DROPPED_TABLES) await database.execute(`DROP TABLE IF EXISTS ${table}`);
    } finally {
      await database.close();
    }
  }

  /** Moves an old database to its new place. Resolves to false if there is none. */
  private async moveFile(code: string): Promise<boolean> {
    const oldDirectory = new FileSystem().getSystemDirectory(SystemDirectoryType.LIBRARY);
    const oldPath = `${oldDirectory}Qolvera_${code}.sqlite`;
    if (!(await files.exists(oldPath))) return false;
    const resolver = DatabaseFactory.getPathResolver();
    await moveDatabase(oldPath, resolver.getPathToInstalledFileForLanguageCode(code));
    return true;
  }

  /**
   * Copies the row of the signed-in learner and deletes all others: a database that also belongs to
   * someone else is emptied when it is opened.
   */
  private async copyLearner(database: Database): Promise<void> {
    const oldTable = OLD_LEARNER_TABLES.USER;
    if (await hasTable(database, oldTable))
      await database.execute(`INSERT OR IGNORE INTO ${TABLES.USER} SELECT * FROM ${oldTable}`);
    const learnerId = storedUserId() ?? null;
    await database.execute(
      `DELETE FROM ${TABLES.USER} WHERE pk <> ? AND ? IN (SELECT pk FROM ${TABLES.USER})`,
      [learnerId, learnerId],
    );
  }

  /**
   * Keeps the old table if it has other columns, because its rows may exist nowhere else. Throws
   * any other failure, such as a full disk, so that the next launch tries again.
   */
  private async copyAnswers(database: Database): Promise<void> {
    const oldTable = OLD_LEARNER_TABLES.FLUENCY;
    const oldColumns = await columnsOf(database, oldTable);
    if (!oldColumns.length) return;
    if (String(oldColumns) !== String(await columnsOf(database, TABLES.FLUENCY))) {
      LogFactory.getOuter().error(`${oldTable} can't be copied`, [LogTag.MIGRATION]);
      return;
    }
    // Skips answers that the server has sent since a failed attempt. They have other keys.
    const columns = oldColumns.filter((name) => name !== "pk");
    const subject = "ifnull(definition, 0), ifnull(caption, 0)";
    await database.execute(
      `INSERT OR IGNORE INTO ${TABLES.FLUENCY} (${columns}) SELECT ${columns} FROM ${oldTable}
       WHERE (${subject}) NOT IN (SELECT ${subject} FROM ${TABLES.FLUENCY})`,
    );
    await database.execute(`DROP TABLE ${oldTable}`);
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
