/*
 * Turns entries of the language list into `Language` objects and remembers which pair is in force.
 * Lookups by code, name or URL part go through `findLanguage`, which gives undefined if no entry
 * matches and otherwise builds a new object, so compare pairs by `code`. The current pair is read
 * from storage on first use and then kept in `current`; `setCurrent` replaces both the variable
 * and the stored code.
 */
import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";
import { StorageFactory } from "@/core/storage/StorageFactory";
import { LANGUAGE_CONFIG_LIST, type LanguageType } from "./LANGUAGE_CONFIG_LIST";
import { Language } from "./Language";
import { LanguageHelper } from "./LanguageHelper";

/**
 * Link parts are in lower case, but the list has names such as "Spanish".
 */
const isSameText = (first: string, second: string) => first.toLowerCase() === second.toLowerCase();

function findLanguage(isWanted: (entry: LanguageType) => boolean): Language | undefined {
  const entry = LANGUAGE_CONFIG_LIST.find(isWanted);
  return entry && LanguageFactory.createWithLanguageType(entry);
}

let current: Language | undefined;

/** Finds language pairs and keeps the current one. */
export class LanguageFactory {
  /** Name of the pair that was last opened since the app was started. */
  static chosenLanguageName: string | undefined;

  static getCurrent(): Language {
    // An unknown stored code, such as "fr-de", gives the default pair. The stored code itself
    // stays as it is.
    current ??=
      LanguageFactory.getByCode(
        StorageFactory.getDefault().getString(STORAGE_KEYS.LANGUAGE.CURRENT_CODE),
      ) ?? LanguageFactory.getDefault();
    return current;
  }

  static setCurrent(language: Language): void {
    current = language;
    StorageFactory.getDefault().setString(STORAGE_KEYS.LANGUAGE.CURRENT_CODE, language.code);
  }

  static getDefault(): Language {
    return new Language();
  }

  static getByCode(code: string): Language | undefined {
    return findLanguage((entry) => entry.code === code);
  }

  static getByName(name: string): Language | undefined {
    return findLanguage((entry) => isSameText(entry.name, name));
  }

  static getByLocaleBaseAndCode(baseName: string, localeCode: string): Language | undefined {
    return findLanguage(
      (entry) =>
        entry.baseName !== undefined &&
        isSameText(entry.baseName, baseName) &&
        entry.localeCode === localeCode,
    );
  }

  /**
   * Finds the pair by its part of a server URL, as returned by `getLinkPart` of `LanguageHelper`.
   */
  static createWithLinkPart(linkPart: string): Language | undefined {
    // "spanish" fills only `first`, a name. "ja/english" gives the learner's language first and
    // the language to learn second, so the arguments are swapped below.
    const [first = "", second, ...rest] = linkPart.split("/");
    if (rest.length > 0) return undefined;
    return second === undefined
      ? LanguageFactory.getByName(first)
      : LanguageFactory.getByLocaleBaseAndCode(second, first);
  }

  /**
   * "en-ja" gives active "en" and locale "ja". `activeTitle` isn't in the entries and keeps its
   * default. `getList` passes this method on without its class, so it must not use `this`.
   */
  static createWithLanguageType(entry: LanguageType): Language {
    const language = new Language();
    const [active, locale] = entry.code.split("-");
    return Object.assign(language, {
      bcp47: entry.BCP47,
      name: entry.name,
      title: entry.shortTitle || entry.name,
      code: entry.code,
      active: active || language.active,
      locale: locale || language.locale,
      localeName: entry.localeName ?? language.localeName,
    });
  }

  static getConfigList(): readonly LanguageType[] {
    return LANGUAGE_CONFIG_LIST;
  }

  static getList(): Language[] {
    return LANGUAGE_CONFIG_LIST.map(LanguageFactory.createWithLanguageType);
  }

  static getHelper(language = LanguageFactory.getCurrent()): LanguageHelper {
    return new LanguageHelper(language);
  }
}
