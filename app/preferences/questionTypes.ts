import { LanguageFactory } from "@/i18n/LanguageFactory";
import type { QuizSettings, QuizSettingsData } from "./QuizSettings";
import { SettingsFactory } from "./SettingsFactory";
import { TypingQuestionsSettingsManager } from "./TypingQuestionsSettingsManager";
import { queueSettings } from "./unsentSettings";

type Script = "usePinyinQuestions" | "useDefaultQuestions";
type Scripts = Pick<QuizSettingsData, Script>;

const OTHER: Record<Script, Script> = {
  usePinyinQuestions: "useDefaultQuestions",
  useDefaultQuestions: "usePinyinQuestions",
};

/**
 * Returns the quiz settings of the current learner and language pair, with defaults for the level.
 */
export function openQuestionTypes(): QuizSettings {
  const quizSettings = SettingsFactory.quizSettings();
  new TypingQuestionsSettingsManager(quizSettings).updateSettings();
  return quizSettings;
}

/** At least one Chinese script stays on: switching off the last one switches on the other. */
export const toggleScript = (settings: Scripts, script: Script): Scripts => {
  // Callers may pass all settings: return only the scripts, so that nothing else is changed.
  const { usePinyinQuestions, useDefaultQuestions } = settings;
  const scripts = { usePinyinQuestions, useDefaultQuestions };
  const isOn = !scripts[script];
  const other = OTHER[script];
  return { ...scripts, [script]: isOn, [other]: scripts[other] || !isOn };
};

/**
 * Chooses traditional or simplified characters. The choice applies immediately, and is sent to the
 * server together with the other unsent settings.
 */
export function chooseCharacters(isTraditional: boolean): void {
  SettingsFactory.displaySettings().setIsUseTraditional(isTraditional);
  queueSettings({ use_traditional: isTraditional });
}

/**
 * Saves what the learner has changed. The Chinese scripts are only sent to the server if they were
 * changed on this device: otherwise, a change on another device would be undone.
 */
export function saveQuestionTypes(
  quizSettings: QuizSettings,
  changes: Partial<QuizSettingsData>,
): void {
  quizSettings.setSettings(changes);
  if (!LanguageFactory.getHelper().isChinese()) return;
  const { usePinyinQuestions, useDefaultQuestions } = quizSettings.getSettings();
  if (!usePinyinQuestions && !useDefaultQuestions)
    quizSettings.setSettings({ usePinyinQuestions: true, useDefaultQuestions: true });
  else if (changes.usePinyinQuestions !== undefined)
    queueSettings({ chinese_questions: useDefaultQuestions, pinyin_questions: usePinyinQuestions });
}
