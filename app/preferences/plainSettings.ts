/*
 * Builds display and quiz settings directly on `settingsStorage`. The scopes have to match those
 * in `SettingsFactory`, or a choice saved through one wouldn't be found through the other.
 */
import { User } from "@/core/session/User";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { DisplaySettings } from "./DisplaySettings";
import { QuizSettings } from "./QuizSettings";
import { settingsStorage } from "./settingsStorage";

/** For the content model, which stands below the other settings. */
export const displaySettings = () =>
  new DisplaySettings(settingsStorage(), User.getCurrent().level);

export const quizSettings = () =>
  new QuizSettings(
    settingsStorage({ forUser: true, forLanguage: true }),
    User.getCurrent().role,
    LanguageFactory.getHelper(),
  );
