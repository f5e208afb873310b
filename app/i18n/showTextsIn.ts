import { DICTIONARIES } from "./dictionaries";
import type { Language } from "./Language";
import { Translation } from "./Translation";

/** Loads the texts of that language, and shows them from then on. */
export async function showTextsIn(language: Language): Promise<void> {
  const { locale } = language;
  if (locale in DICTIONARIES) {
    Translation.loaded[locale] ??= await DICTIONARIES[locale as keyof typeof DICTIONARIES]();
  }
  Translation.getCurrent().update(language);
}
