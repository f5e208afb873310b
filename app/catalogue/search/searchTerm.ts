import { StringHelper } from "@/core/helpers/StringHelper";
import type { LanguageHelper } from "@/i18n/LanguageHelper";

type Replacement = readonly [letter: string, usual: string];

/** Letters that many people type differently. The search engine itself only ignores accents. */
const SAME_LETTERS: Readonly<Record<string, readonly Replacement[]>> = {
  de: [
    ["ß", "ss"],
    ["ẞ", "SS"],
  ],
  ru: [
    ["ё", "е"],
    ["Ё", "Е"],
  ],
};

/**
 * Returns the replacements for both languages of the pair. They apply to the search tables and to
 * the search term.
 */
export const sameLetters = (languageHelper: LanguageHelper): Replacement[] => {
  const { active, locale } = languageHelper.getLanguage();
  return [active, locale].flatMap((code) => SAME_LETTERS[code] ?? []);
};

/**
 * Accents that are still separate after normalization, because no single character combines them
 * with their letter.
 */
const LOOSE_ACCENT = /[\u0300-\u036f]/g;

/**
 * Removes punctuation and capitals from a search term: quotes, brackets, "-" and words such as OR
 * have a special meaning for the search engine.
 */
export const wordsOf = (term: string): string =>
  StringHelper.removeExtraWhitespaces(
    term
      .normalize("NFC")
      .replace(LOOSE_ACCENT, "")
      .replace(StringHelper.getPunctuationsRegex(), " ")
      .toLowerCase(),
  );

/**
 * Returns the spellings that count as an exact match: as typed, in lowercase and capitalized.
 * SQLite can only ignore the case of English letters.
 */
export function spellingsOf(term: string): [string, string, string] {
  const typed = StringHelper.removeExtraWhitespaces(term);
  const small = typed.toLowerCase();
  return [typed, small, small.charAt(0).toUpperCase() + small.slice(1)];
}
