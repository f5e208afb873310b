import { User } from "@/core/session/User";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import type { Database } from "@/database/Database";
import { DatabaseAccess } from "@/database/DatabaseAccess";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { learnerAndPair, watchOpenRows } from "@/database/learnerAndPair";
import type { Language } from "@/i18n/Language";
import { LanguageFactory } from "@/i18n/LanguageFactory";

/** Where a unit syncs: the language, which also determines the server address, and its database. */
export interface SyncPlace {
  language: Language;
  database: DatabaseAccess;
  /** Whether this is the current language. If so, pages are told about new data. */
  isShown: boolean;
  /**
   * Returns true once another learner has signed in or the database was closed. Running units must
   * not write anything from then on.
   */
  isLeft(): boolean;
}

export function currentPlace(): SyncPlace {
  return {
    language: LanguageFactory.getCurrent(),
    database: CurrentDatabase,
    isShown: true,
    isLeft: watchOpenRows(() => `${learnerAndPair()} ${DatabaseFactory.closingsCount}`),
  };
}

/** For one of the device's other languages. */
export function placeBeside(language: Language, database: Database): SyncPlace {
  const { id } = User.getCurrent();
  return {
    language,
    database: new DatabaseAccess(async () => database),
    isShown: false,
    isLeft: () => !database.isOpen() || User.getCurrent().id !== id,
  };
}
