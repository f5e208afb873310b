/*
 * Builds settings objects around a storage that is looked up when the method is called. The class
 * keeps none of the objects it builds, so a caller that holds on to one keeps the storage it was
 * built with. Reminder, sound and trail settings ask for storage with forUser, while the other
 * methods take the default.
 */
import { User } from "@/core/session/User";
import { EncouragementSettings } from "@/preferences/EncouragementSettings";
import { displaySettings, quizSettings } from "@/preferences/plainSettings";
import { ReminderSettings } from "@/preferences/ReminderSettings";
import { SoundSettings } from "@/preferences/SoundSettings";
import { SRSSettingsManager } from "@/preferences/SRSSettingsManager";
import { StreakFreezeSettings } from "@/preferences/StreakFreezeSettings";
import { settingsStorage } from "@/preferences/settingsStorage";
import { DailyGoalSaver } from "@/sync/dailyGoal/DailyGoalSaver";
import { DailyGoalFetcher } from "./dailyGoal/DailyGoalFetcher";
import { DailyGoalSettings } from "./dailyGoal/DailyGoalSettings";
import { UserTrailSettings } from "./UserTrailSettings";

/** Each call gives settings of the learner and the language pair of this moment. */
export class SettingsFactory {
  /**
   * Assigned without being called, so callers get the functions themselves and run them when they
   * need the settings. The same goes for getStorage, whose callers can pass options such as
   * forUser.
   */
  static displaySettings = displaySettings;
  static quizSettings = quizSettings;
  static getStorage = settingsStorage;

  static dailyGoalSettings(): DailyGoalSettings {
    // Read once, so that the settings and the saver work for the same learner.
    const userId = User.getCurrent().id;
    const saver = new DailyGoalSaver(userId);
    return new DailyGoalSettings(userId, settingsStorage(), new DailyGoalFetcher(), saver);
  }

  static encouragementsSettings(): EncouragementSettings {
    return new EncouragementSettings(settingsStorage());
  }

  static streakFreezeSettings(): StreakFreezeSettings {
    return new StreakFreezeSettings(settingsStorage());
  }

  static reminderSettings(): ReminderSettings {
    return new ReminderSettings(settingsStorage({ forUser: true }));
  }

  static soundSettings(): SoundSettings {
    return new SoundSettings(settingsStorage({ forUser: true }));
  }

  static srsSettings(): SRSSettingsManager {
    return new SRSSettingsManager(settingsStorage());
  }

  static userTrails(): UserTrailSettings {
    return new UserTrailSettings(settingsStorage({ forUser: true }));
  }
}
