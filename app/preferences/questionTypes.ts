import { LanguageFactory } from "@/i18n/LanguageFactory";
import type { QuizSettings, QuizSettingsData } from "./QuizSettings";
import { SettingsFactory } from "./SettingsFactory";
import { TypingQuestionsSettingsManager } from "./TypingQuestionsSettingsManager";
import { holdSettings } from "./unsentSettings";

type Script = "usePinyinQuestions" | "useDefaultQuestions";
type Scripts = Pick<QuizSettingsData, Script>;

const OTHER: Record<Script, Script> = {
  usePinyinQuestions: "useDefaultQuestions",
  useDefaultQuestions: "usePinyinQuestions",
};

/** Of the learner and the language pair of this moment, with the defaults of their level. */
export function openQuestionTypes(): QuizSettings {
  const quizSettings = SettingsFactory.quizSettings();
  new TypingQuestionsSettingsManager(quizSettings).updateSettings();
  return quizSettings;
}

/** Chinese is asked in one script at least: who turns off the last one gets the other. */
export const toggleScript = (settings: Scripts, script: Script): Scripts => {
  // Nothing else is changed, whatever settings are given.
  const { usePinyinQuestions, useDefaultQuestions } = settings;
  const scripts = { usePinyinQuestions, useDefaultQuestions };
  const isOn = !scripts[script];
  const other = OTHER[script];
  return { ...scripts, [script]: isOn, [other]: scripts[other] || !isOn };
};

/** Counts at once; the server hears of it with the question types. */
export function chooseCharacters(isTraditional: boolean): void {
  SettingsFactory.displaySettings().setIsUseTraditional(isTraditional);
  holdSettings({ use_traditional: isTraditional });
}

/**
 * Keeps what the learner has changed. The server also asks questions in Chinese, by other means: it
 * hears of what was chosen here, and of nothing else, as another device may have changed the rest.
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
    holdSettings({ chinese_questions: useDefaultQuestions, pinyin_questions: usePinyinQuestions });
}
