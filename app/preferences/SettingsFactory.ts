/*
 * Builds each settings object on a storage that `getStorage` scopes to the learner, the language
 * pair, both or neither. Quiz settings belong to a learner and language pair; reminders, sounds
 * and seen hints belong to a learner; the others are shared on the device. The learner and the
 * language are looked up during the call, so ask for a new object after either of them has
 * changed.
 */
import { User } from "@/core/session/User";
import type { LocalStorage } from "@/core/storage/LocalStorage";
import { StorageFactory } from "@/core/storage/StorageFactory";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { DisplaySettings } from "./DisplaySettings";
import { EncouragementSettings } from "./EncouragementSettings";
import { QuizSettings } from "./QuizSettings";
import { ReminderSettings } from "./ReminderSettings";
import { SoundSettings } from "./SoundSettings";
import { SRSSettingsManager } from "./SRSSettingsManager";
import { StreakFreezeSettings } from "./StreakFreezeSettings";
import { UserTrailSettings } from "./UserTrailSettings";

/**
 * Whether settings are stored separately for each learner or language. By default, they are shared.
 */
interface SettingsScope {
  forUser?: boolean;
  forLanguage?: boolean;
}

/** Each call returns settings for the current learner and language pair. */
export class SettingsFactory {
  static displaySettings(): DisplaySettings {
    // The level only matters until a furigana choice is stored.
    return new DisplaySettings(SettingsFactory.getStorage(), User.getCurrent().level);
  }

  static encouragementsSettings(): EncouragementSettings {
    return new EncouragementSettings(SettingsFactory.getStorage());
  }

  static streakFreezeSettings(): StreakFreezeSettings {
    return new StreakFreezeSettings(SettingsFactory.getStorage());
  }

  static quizSettings(): QuizSettings {
    // Role and language shape the defaults: only learners who aren't students are offered "already
    // known", and only Chinese starts with pinyin questions.
    return new QuizSettings(
      SettingsFactory.getStorage({ forUser: true, forLanguage: true }),
      User.getCurrent().role,
      LanguageFactory.getHelper(),
    );
  }

  static reminderSettings(): ReminderSettings {
    return new ReminderSettings(SettingsFactory.getStorage({ forUser: true }));
  }

  static soundSettings(): SoundSettings {
    return new SoundSettings(SettingsFactory.getStorage({ forUser: true }));
  }

  static srsSettings(): SRSSettingsManager {
    return new SRSSettingsManager(SettingsFactory.getStorage());
  }

  static userTrails(): UserTrailSettings {
    return new UserTrailSettings(SettingsFactory.getStorage({ forUser: true }));
  }

  /**
   * A scope that isn't requested is passed on as undefined. With `{ forUser: true }`, the storage
   * gets the learner's id but no language code, so a reminder time stays the same in every
   * language.
   */
  static getStorage({ forUser, forLanguage }: SettingsScope = {}): LocalStorage {
    return StorageFactory.getDefault()
      .setUserId(forUser ? User.getCurrent().id : undefined)
      .setLanguageCode(forLanguage ? LanguageFactory.getCurrent().code : undefined);
  }
}
