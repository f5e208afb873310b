import { DEFAULT_LANGUAGE_LOCALE } from "@/core/shared/constants";
import { LANGUAGE_CONFIG_LIST } from "./LANGUAGE_CONFIG_LIST";
import type { Language } from "./Language";

/**
 * Languages written in characters. Korean is missing from `WITH_TRANSCRIPTION`, because it can be
 * read without one.
 */
const WITH_CHARACTERS = ["zh", "ja", "ko"];
const WITH_TRANSCRIPTION = ["zh", "ja"];
const WITH_ONE_DEFINITION = ["de", "ru"];
const PAIRS_WITH_OPEN_DEFINITIONS = ["en-ko", "en-ja"];

/** The rules that differ by language pair. */
export class LanguageHelper {
  constructor(private readonly language: Language) {}

  getLanguage(): Language {
    return this.language;
  }

  /** The pair's part of the server's URLs: "spanish", or "ja/english". */
  getLinkPart(): string {
    const { locale, activeTitle, name } = this.language;
    return this.isDefaultLocale() ? name.toLowerCase() : `${locale}/${activeTitle.toLowerCase()}`;
  }

  getShortTitle(): string {
    const entry = LANGUAGE_CONFIG_LIST.find(({ code }) => code === this.language.code);
    return entry ? entry.shortTitle || entry.name : this.language.title;
  }

  isChinese(): boolean {
    return this.language.active === "zh";
  }

  isJapanese(): boolean {
    return this.language.active === "ja";
  }

  isWithHieroglyph(): boolean {
    return WITH_CHARACTERS.includes(this.language.active);
  }

  isWithTranscription(): boolean {
    return WITH_TRANSCRIPTION.includes(this.language.active);
  }

  isHasSentenceTranslations(): boolean {
    return this.language.active !== this.language.locale;
  }

  /**
   * Whether a tapped word shows all its definitions if its sentence doesn't say which one applies.
   */
  isAcceptableMultipleDefinition(): boolean {
    return !WITH_ONE_DEFINITION.includes(this.language.active);
  }

  /**
   * Whether the search finds all definitions. In other pairs, it only finds those with the `locked`
   * flag.
   */
  isIgnoreLockedField(): boolean {
    return PAIRS_WITH_OPEN_DEFINITIONS.includes(this.language.code);
  }

  isDefaultLocale(): boolean {
    return this.language.locale === DEFAULT_LANGUAGE_LOCALE;
  }
}
