import { LanguageFactory } from "@/i18n/LanguageFactory";

/** For texts to learn: the screen readers of browsers say them with a voice of that language. */
export const inLearntLanguage = () => ({ lang: LanguageFactory.getCurrent().bcp47 });
