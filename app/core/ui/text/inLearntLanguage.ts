import { LanguageFactory } from "@/i18n/LanguageFactory";
import { SettingsFactory } from "@/preferences/SettingsFactory";

/**
 * Props for texts in the language that the learner is learning. Browsers use `lang` to choose the
 * form of Chinese and Japanese characters, and screen readers to choose the voice.
 */
export const inLearntLanguage = () => {
  const language = LanguageFactory.getHelper();
  const isTraditional =
    language.isChinese() && SettingsFactory.displaySettings().isUseTraditional();
  return { lang: isTraditional ? "zh-TW" : language.getLanguage().bcp47 };
};
