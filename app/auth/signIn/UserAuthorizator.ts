import { User } from "@/core/session/User";
import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";
import { StorageFactory } from "@/core/storage/StorageFactory";
import { CurrentLanguageStore } from "@/core/stores/CurrentLanguageStore";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { DatabaseToolsFactory } from "@/database/DatabaseToolsFactory";
import { admitLearner } from "@/database/learnerRows/admitLearner";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { ChooseLanguageManager } from "@/languages/ChooseLanguageManager";
import { dailyGoalSettings } from "@/learning/dailyGoal/DailyGoalSettings";
import type { ApiUserDataType } from "@/sync/requests/UserDataAnswer";
import { UserSaver } from "@/sync/userData/UserSaver";
import { DifficultyLevelManager } from "../DifficultyLevelManager";

export interface Authorizator {
  authorize(user: ApiUserDataType): Promise<void>;
}

/** Makes somebody whom the server has let in the current learner, in the language that they learn. */
export class UserAuthorizator implements Authorizator {
  constructor(private readonly onAuthorized: readonly (() => void)[] = []) {}

  async authorize(record: ApiUserDataType): Promise<void> {
    const language_level = record.language_level || DifficultyLevelManager.getDefaultLevel();
    const user = { ...record, language_level };
    const userId = Number(user.user_id);
    const language =
      LanguageFactory.getByCode(user.primary_lang ?? "") ?? LanguageFactory.getDefault();
    await new ChooseLanguageManager(language).setSystemLanguage();
    // A sign-out without a network leaves its language current, but no longer stored.
    LanguageFactory.setCurrent(language);
    CurrentLanguageStore.getState().setCode(language.code);
    // The file may have been opened while nobody was signed in, with what somebody else left there.
    await admitLearner(await CurrentDatabase.get(), userId);
    const { inserter } = await DatabaseToolsFactory.getAllTools();
    await new UserSaver(inserter).add(user);
    // Without their row hardly anything could be exchanged: then nobody is signed in.
    StorageFactory.getDefault().setNumber(STORAGE_KEYS.USER.ID, userId);
    User.setCurrentFromServer(user);
    // Without it the smallest one would count, and today's points soon reach that.
    if (user.daily_goal) await dailyGoalSettings().saveCurrentGoalPoints(user.daily_goal);
    for (const tell of this.onAuthorized) tell();
  }
}

/** Leaves the download and everything after it to the login progress, where the learner sees it. */
export class TemporaryDataUserAuthorizator implements Authorizator {
  async authorize(user: ApiUserDataType): Promise<void> {
    const storage = StorageFactory.getDefault();
    storage.setNumber(STORAGE_KEYS.USER.ID, Number(user.user_id));
    storage.setString(STORAGE_KEYS.LANGUAGE.CURRENT_CODE, user.primary_lang);
    storage.setAny(STORAGE_KEYS.USER.TMP_DATA, user);
  }
}
