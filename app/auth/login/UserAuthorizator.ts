import { User } from "@/core/session/User";
import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";
import { StorageFactory } from "@/core/storage/StorageFactory";
import { CurrentLanguageStore } from "@/core/stores/CurrentLanguageStore";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { DatabaseToolsFactory } from "@/database/DatabaseToolsFactory";
import { assignDatabaseTo } from "@/database/learnerRows/assignDatabaseTo";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { ChooseLanguageManager } from "@/languages/ChooseLanguageManager";
import { dailyGoalSettings } from "@/learning/dailyGoal/DailyGoalSettings";
import type { ApiUserDataType } from "@/sync/requests/UserDataResponse";
import { UserSaver } from "@/sync/userData/UserSaver";
import { DifficultyLevelManager } from "../DifficultyLevelManager";

export interface Authorizator {
  authorize(user: ApiUserDataType): Promise<void>;
}

/**
 * Switches to the learner's language, adds the learner to the database of this language and makes
 * them the current user.
 */
export class UserAuthorizator implements Authorizator {
  constructor(private readonly onAuthorized: readonly (() => void)[] = []) {}

  async authorize(record: ApiUserDataType): Promise<void> {
    const language_level = record.language_level || DifficultyLevelManager.getDefaultLevel();
    const user = { ...record, language_level };
    const userId = Number(user.user_id);
    const language =
      LanguageFactory.getByCode(user.primary_lang ?? "") ?? LanguageFactory.getDefault();
    await new ChooseLanguageManager(language).setSystemLanguage();
    // Store the language again: after an offline sign-out, it may be current but no longer stored.
    LanguageFactory.setCurrent(language);
    CurrentLanguageStore.getState().setCode(language.code);
    // The database may contain data of another learner if it was opened while nobody was signed in.
    await assignDatabaseTo(await CurrentDatabase.get(), userId);
    const { inserter } = await DatabaseToolsFactory.getAllTools();
    await new UserSaver(inserter).add(user);
    // Store the ID only now: learners without a row in the database mustn't count as signed in.
    StorageFactory.getDefault().setNumber(STORAGE_KEYS.USER.ID, userId);
    User.setCurrentFromServer(user);
    // Save the goal now: otherwise, today's points might reach the low default goal.
    if (user.daily_goal) await dailyGoalSettings().saveCurrentGoalPoints(user.daily_goal);
    for (const tell of this.onAuthorized) tell();
  }
}

/**
 * Only stores the server's response. The login progress page does the rest, and shows the progress.
 */
export class TemporaryDataUserAuthorizator implements Authorizator {
  async authorize(user: ApiUserDataType): Promise<void> {
    const storage = StorageFactory.getDefault();
    storage.setNumber(STORAGE_KEYS.USER.ID, Number(user.user_id));
    storage.setString(STORAGE_KEYS.LANGUAGE.CURRENT_CODE, user.primary_lang);
    storage.setAny(STORAGE_KEYS.USER.TMP_DATA, user);
  }
}
