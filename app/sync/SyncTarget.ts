import { User } from "@/core/session/User";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import type { Database } from "@/database/Database";
import { DatabaseAccess } from "@/database/DatabaseAccess";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { learnerAndPair, watchOpenRows } from "@/database/learnerAndPair";
import type { Language } from "@/i18n/Language";
import { LanguageFactory } from "@/i18n/LanguageFactory";

/** Where a unit syncs: the language, which also determines the server address, and its database. */
export interface SyncTarget {
  language: Language;
  database: DatabaseAccess;
  /** Whether this is the current language. If so, pages are notified of new data. */
  isShown: boolean;
  /**
   * Returns true once the learner has changed or the database was closed, for example to change the
   * language. From then on, running units must not write anything.
   */
  isLeft(): boolean;
}

export function currentTarget(): SyncTarget {
  return {
    language: LanguageFactory.getCurrent(),
    database: CurrentDatabase,
    isShown: true,
    isLeft: watchOpenRows(() => `${learnerAndPair()} ${DatabaseFactory.closingsCount}`),
  };
}

/** Returns the target for a language other than the current one. */
export function secondaryTarget(language: Language, database: Database): SyncTarget {
  const { id } = User.getCurrent();
  return {
    language,
    database: new DatabaseAccess(async () => database),
    isShown: false,
    isLeft: () => !database.isOpen() || User.getCurrent().id !== id,
  };
}
