import { inBackground } from "@/api/inBackground";
import { attempt } from "@/core/logging/attempt";
import { LogTag } from "@/core/shared/LogTag";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import type { LanguageHelper } from "@/i18n/LanguageHelper";
import { LanguageManagerFactory } from "@/languages/LanguageManagerFactory";
import { NotificationManager } from "@/learning/reminders/NotificationManager";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import { TypingQuestionsSettingsManager } from "@/preferences/TypingQuestionsSettingsManager";
import { queueSettings } from "@/preferences/unsentSettings";
import { EventSenderFactory } from "@/sync/events/EventSenderFactory";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { SyncSpot } from "@/sync/SyncSpot";
import { AuthManager } from "../AuthManager";
import { SyncUserDataManager } from "./SyncUserDataManager";

const TAGS = [LogTag.AUTH];

/** From this level on, learners of Chinese start without pinyin questions. */
const FIRST_ADVANCED_LEVEL = 5;

/** Tells the server that the sign-up is complete. */
const ALL_STEPS_DONE = -1;

function settingsOf(signup: AuthManager, language: LanguageHelper) {
  const base = signup.getBaseSignupData();
  const { marketing, reminders } = signup.getSignupData();
  const settings = { ...base, preset_step: ALL_STEPS_DONE, marketing, reminders };
  if (!language.isChinese()) return { ...settings, use_traditional: true };
  return {
    ...settings,
    use_traditional: false,
    chinese_questions: true,
    pinyin_questions: base.language_level < FIRST_ADVANCED_LEVEL,
  };
}

const currentSettings = () => settingsOf(AuthManager.getInstance(), LanguageFactory.getHelper());

/**
 * Stores the answers until the server has received them. If the learner leaves the sign-up early or
 * the server can't be reached, the next sync sends them. The learner must be signed in.
 */
export function queueSignupAnswers(): void {
  const answers = currentSettings();
  queueSettings(answers);
  if (answers.reminders.daily_practice) SettingsFactory.reminderSettings().setIsEnabled(true);
}

/** Finishes the sign-up of a learner who is already signed in. */
export class SignupCompletionManager {
  private readonly settings = currentSettings();

  /**
   * Sends the answers as they were when this manager was created, so create it after the last page.
   */
  async finishSignup(): Promise<void> {
    const { code, name } = LanguageFactory.getCurrent();
    const synchronization = SynchronizeManager.getInstance();

    queueSignupAnswers();
    await attempt("Sending the answers", () => new SyncUserDataManager(this.settings).sync());
    await new LanguageManagerFactory().getManager().setUserLanguage(code);
    await synchronization.sync(SyncSpot.SIGNUP);
    new TypingQuestionsSettingsManager(
      SettingsFactory.quizSettings(),
    ).setDefaultTypingQuestionsSettingForNewUser(this.settings.language_level);
    await synchronization.sync(SyncSpot.FIRST_ENTRANCE_SIGNUP);
    inBackground(NotificationManager.updateReminders(), TAGS);
    const event = EventSenderFactory.getEventsCollector().sendEvent("Post-Signup Screen", {
      difficulty: AuthManager.getInstance().getLevel(),
      language: name,
    });
    inBackground(event, TAGS);
  }
}
