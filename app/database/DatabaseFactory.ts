import { FileSystem } from "@/core/files/FileSystem";
import { attempt } from "@/core/logging/attempt";
import { LogFactory } from "@/core/logging/LogFactory";
import { LogTag } from "@/core/shared/LogTag";
import { LANGUAGE_CONFIG_LIST } from "@/i18n/LANGUAGE_CONFIG_LIST";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { taskQueue } from "@/platform/taskQueue";
import { timers } from "@/platform/timers";
import { Database } from "./Database";
import { DatabaseChecker } from "./file/DatabaseChecker";
import { DatabaseInitializatorAndroid, DatabaseInstaller } from "./file/DatabaseInitializator";
import { DatabasePathResolver } from "./file/DatabasePathResolver";
import { quarantineDamagedFile } from "./file/quarantineDamagedFile";
import { assignDatabaseTo } from "./learnerRows/assignDatabaseTo";
import { SecondaryDatabase } from "./SecondaryDatabase";

const PAUSE_BEFORE_CLOSING = 10;
const PAUSE_BETWEEN_FILES = 20;

function logFailure(message: string, error: unknown): void {
  const reason = error instanceof Error ? error.message : String(error);
  LogFactory.getOuter().error(message + reason, [LogTag.DATABASE]);
}

const secondaryInTurn = taskQueue();

/**
 * Keeps the database of the current language pair open. Background work can open a second database
 * for a while.
 */
export class DatabaseFactory {
  /**
   * How often the current database has been closed. If this changes during a sync, the sync doesn't
   * save anything more.
   */
  static closingsCount = 0;
  private static databaseInstance: Database | undefined;
  private static lastLanguageCode: string | undefined;
  private static initializationPromise: Promise<Database> | undefined;
  private static closing: Promise<void> = Promise.resolve();
  private static secondary: SecondaryDatabase | undefined;

  static async getCurrentDatabase(): Promise<Database> {
    try {
      return await DatabaseFactory.getDatabase(LanguageFactory.getCurrent().code);
    } catch (error) {
      logFailure("Error getting current database: ", error);
      throw error;
    }
  }

  /**
   * Returns the database of a language pair, and opens it if necessary. Until it is open, other
   * calls wait. If opening fails, one of the waiting calls tries again for all of them.
   */
  static async getDatabase(code?: string): Promise<Database> {
    if (DatabaseFactory.initializationPromise !== undefined)
      await DatabaseFactory.initializationPromise.catch(() => {});
    while (DatabaseFactory.initializationPromise !== undefined)
      await DatabaseFactory.initializationPromise;
    const database = DatabaseFactory.databaseInstance;
    if (database && (code === undefined || code === DatabaseFactory.lastLanguageCode)) {
      return database;
    }
    DatabaseFactory.initializationPromise = DatabaseFactory.open(code).finally(() => {
      DatabaseFactory.initializationPromise = undefined;
    });
    return DatabaseFactory.initializationPromise;
  }

  static async setCurrentDatabaseForLanguageCode(code: string): Promise<Database> {
    try {
      return await DatabaseFactory.getDatabase(code);
    } catch (error) {
      logFailure(`Error setting current database for language ${code}: `, error);
      throw error;
    }
  }

  static forceCloseDatabase(): Promise<void> {
    return DatabaseFactory.closeCurrentDatabase();
  }

  /** Closes the open database. The next statement opens the one of the current language pair. */
  static async closeCurrentDatabase(): Promise<void> {
    const database = DatabaseFactory.databaseInstance;
    if (!database) return;
    DatabaseFactory.databaseInstance = undefined;
    DatabaseFactory.closingsCount += 1;
    // Gives running statements time to end.
    DatabaseFactory.closing = timers
      .wait(PAUSE_BEFORE_CLOSING)
      .then(() => database.close())
      .catch((error) => logFailure("Error closing database: ", error));
    await DatabaseFactory.closing;
  }

  /**
   * Runs `work` in the databases of all other languages on this device, one after another. If it
   * fails in one database, the error is logged and the next database follows. If the learner
   * switches to the language whose database is in use, this database is closed before `work` has
   * finished.
   */
  static async inOtherLanguages(
    work: (database: Database, code: string) => Promise<void>,
  ): Promise<void> {
    for (const { code } of LANGUAGE_CONFIG_LIST)
      if (await DatabaseFactory.getChecker().isInstalledForLanguage(code))
        await attempt(`Work in ${code}`, () =>
          DatabaseFactory.openSecondary(code, (database) => work(database, code)),
        );
  }

  private static openSecondary(
    code: string,
    work: (database: Database) => Promise<void>,
  ): Promise<void> {
    return secondaryInTurn(async () => {
      await DatabaseFactory.closing;
      while (DatabaseFactory.initializationPromise !== undefined)
        await DatabaseFactory.initializationPromise.catch(() => {});
      const isOpen = DatabaseFactory.databaseInstance && code === DatabaseFactory.lastLanguageCode;
      if (isOpen || code === LanguageFactory.getCurrent().code) return;
      const secondary = new SecondaryDatabase(code, DatabaseFactory.createDatabase(code));
      DatabaseFactory.secondary = secondary;
      try {
        await work(await secondary.opened);
      } finally {
        await secondary.close();
        DatabaseFactory.secondary = undefined;
      }
    });
  }

  static async getPathToCurrentDatabase(): Promise<string | undefined> {
    return (await DatabaseFactory.getCurrentDatabase()).getFullPathToFile();
  }

  static getPathResolver(): DatabasePathResolver {
    return new DatabasePathResolver(new FileSystem());
  }

  static getChecker(): DatabaseChecker {
    return new DatabaseChecker(LANGUAGE_CONFIG_LIST, DatabaseFactory.getPathResolver());
  }

  static getInitializator(): { initialize(): Promise<void> } {
    return new DatabaseInitializatorAndroid();
  }

  static getInstaller(): DatabaseInstaller {
    return new DatabaseInstaller(new FileSystem(), DatabaseFactory.getPathResolver());
  }

  private static createDatabase(code: string): Database {
    const resolver = DatabaseFactory.getPathResolver();
    return new Database(
      resolver.getRelativePathToInstalledFileForLanguageCode(code),
      resolver.getPathToInstalledFileForLanguageCode(code),
    );
  }

  private static async open(wanted: string | undefined): Promise<Database> {
    const code = wanted ?? LanguageFactory.getDefault().code;
    const resolver = DatabaseFactory.getPathResolver();
    try {
      if (DatabaseFactory.databaseInstance) {
        await DatabaseFactory.closeCurrentDatabase();
        await timers.wait(PAUSE_BETWEEN_FILES);
      }
      // A file can't be opened again while it is being closed.
      await DatabaseFactory.closing;
      if (DatabaseFactory.secondary?.code === code) await DatabaseFactory.secondary.close();
      const database = DatabaseFactory.createDatabase(code);
      await database.prepare();
      await assignDatabaseTo(database).catch(async (error) => {
        // Without this, the file would stay open, and the next statement would open it a second
        // time.
        await database.close();
        throw error;
      });
      DatabaseFactory.lastLanguageCode = code;
      DatabaseFactory.databaseInstance = database;
      return database;
    } catch (error) {
      logFailure("Error initializing database: ", error);
      DatabaseFactory.lastLanguageCode = undefined;
      await quarantineDamagedFile(resolver.getPathToInstalledFileForLanguageCode(code), error);
      throw error;
    }
  }
}
