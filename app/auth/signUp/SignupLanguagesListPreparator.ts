/*
 * Splits the available language pairs in two for the sign-up: those whose locale is the default
 * one, and all others, grouped by the name of their locale.
 */
import { DEFAULT_LANGUAGE_LOCALE } from "@/core/shared/constants";
import type { Language } from "@/i18n/Language";
import { LanguageFactory } from "@/i18n/LanguageFactory";

export interface SignupLanguages {
  /** For those who speak English. */
  main: Language[];
  /** For everybody else, by the language that they speak. */
  locales: { name: string; languages: Language[] }[];
}

export class SignupLanguagesListPreparator {
  prepare(): SignupLanguages {
    const list = LanguageFactory.getList();
    const others = list.filter(({ locale }) => locale !== DEFAULT_LANGUAGE_LOCALE);
    // A `Set` keeps the order of insertion, so the groups appear in the order in which their names
    // first occur in the list.
    return {
      main: list.filter(({ locale }) => locale === DEFAULT_LANGUAGE_LOCALE),
      locales: [...new Set(others.map(({ localeName }) => localeName))].map((name) => ({
        name,
        languages: others.filter(({ localeName }) => localeName === name),
      })),
    };
  }
}
