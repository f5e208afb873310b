import { LanguageFactory } from "@/i18n/LanguageFactory";
import { SettingsFactory } from "@/preferences/SettingsFactory";

/**
 * For texts to learn: browsers choose the form of Chinese and Japanese characters by it, and their
 * screen readers the voice.
 */
export const inLearntLanguage = () => {
  const language = LanguageFactory.getHelper();
  const isTraditional =
    language.isChinese() && SettingsFactory.displaySettings().isUseTraditional();
  return { lang: isTraditional ? "zh-TW" : language.getLanguage().bcp47 };
};
