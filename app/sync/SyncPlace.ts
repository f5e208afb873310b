import { User } from "@/core/session/User";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import type { Database } from "@/database/Database";
import { DatabaseAccess } from "@/database/DatabaseAccess";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { learnerAndPair, watchOpenRows } from "@/database/learnerAndPair";
import type { Language } from "@/i18n/Language";
import { LanguageFactory } from "@/i18n/LanguageFactory";

/** Whose data is exchanged, and in which language: its rows, and the address of its calls. */
export interface SyncPlace {
  language: Language;
  database: DatabaseAccess;
  /** What is saved there shows on the learner's pages. */
  isShown: boolean;
  /** Somebody else has signed in, or the file was closed: what still runs has no business there. */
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

/** A language that the learner doesn't look at just now. */
export function placeBeside(language: Language, database: Database): SyncPlace {
  const { id } = User.getCurrent();
  return {
    language,
    database: new DatabaseAccess(async () => database),
    isShown: false,
    isLeft: () => !database.isOpen() || User.getCurrent().id !== id,
  };
}
