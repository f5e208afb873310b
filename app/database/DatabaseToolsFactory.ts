/*
 * Hands out the helpers that insert, remove, update and manage tables. Each method first waits for
 * a database to be open and then builds its helpers around that one object, not around the access
 * that supplied it.
 */
import { CurrentDatabase } from "./CurrentDatabase";
import { DatabaseInsertHelper } from "./writing/DatabaseInsertHelper";
import { DatabaseRemoveHelper } from "./writing/DatabaseRemoveHelper";
import { DatabaseTableManager } from "./writing/DatabaseTableManager";
import { DatabaseUpdateHelper } from "./writing/DatabaseUpdateHelper";

export interface DatabaseTools {
  inserter: DatabaseInsertHelper;
  remover: DatabaseRemoveHelper;
  tableManager: DatabaseTableManager;
  updater: DatabaseUpdateHelper;
}

/**
 * Creates tools that write to the current database, unless another one is given. They keep using
 * this database if the language changes later.
 */
export class DatabaseToolsFactory {
  static async getAllTools(access = CurrentDatabase): Promise<DatabaseTools> {
    // Asked for once, so that all four tools share one database even if the language changes in
    // the meantime. Separate calls of the single getters below can end up with different
    // databases.
    const database = await access.get();
    return {
      inserter: new DatabaseInsertHelper(database),
      remover: new DatabaseRemoveHelper(database),
      tableManager: new DatabaseTableManager(database),
      updater: new DatabaseUpdateHelper(database),
    };
  }

  static async getInserter(): Promise<DatabaseInsertHelper> {
    return new DatabaseInsertHelper(await CurrentDatabase.get());
  }

  static async getRemover(): Promise<DatabaseRemoveHelper> {
    return new DatabaseRemoveHelper(await CurrentDatabase.get());
  }

  static async getTableManager(): Promise<DatabaseTableManager> {
    return new DatabaseTableManager(await CurrentDatabase.get());
  }

  static async getUpdater(): Promise<DatabaseUpdateHelper> {
    return new DatabaseUpdateHelper(await CurrentDatabase.get());
  }
}
