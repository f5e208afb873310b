import { DICTIONARIES } from "./dictionaries";
import type { Language } from "./Language";
import { Translation } from "./Translation";

/** Loads the dictionary of the learner's language, and uses it for all texts shown from now on. */
export async function showTextsIn(language: Language): Promise<void> {
  const { locale } = language;
  if (locale in DICTIONARIES) {
    Translation.loaded[locale] ??= await DICTIONARIES[locale as keyof typeof DICTIONARIES]();
  }
  Translation.getCurrent().update(language);
}
