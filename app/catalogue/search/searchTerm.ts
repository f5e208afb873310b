import { StringHelper } from "@/core/helpers/StringHelper";
import type { LanguageHelper } from "@/i18n/LanguageHelper";

type Replacement = readonly [letter: string, usual: string];

/** Letters that many write in another way. The engine itself takes "ü" for "u", but knows no others. */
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

/** For both languages of the pair: the tables hold their texts with these letters replaced. */
export const sameLetters = (languageHelper: LanguageHelper): Replacement[] => {
  const { active, locale } = languageHelper.getLanguage();
  return [active, locale].flatMap((code) => SAME_LETTERS[code] ?? []);
};

/** What is left of a letter and its accent that have no character in common. */
const LOOSE_ACCENT = /[\u0300-\u036f]/g;

/**
 * The words alone: to the engine, quotes, brackets, "-" and capital words such as OR mean something,
 * and not the same on phones and in browsers.
 */
export const wordsOf = (term: string): string =>
  StringHelper.removeExtraWhitespaces(
    term
      .normalize("NFC")
      .replace(LOOSE_ACCENT, "")
      .replace(StringHelper.getPunctuationsRegex(), " ")
      .toLowerCase(),
  );

/** How a text may be written that is exactly the term: SQL knows no capitals but those of English. */
export function spellingsOf(term: string): [string, string, string] {
  const typed = StringHelper.removeExtraWhitespaces(term);
  const small = typed.toLowerCase();
  return [typed, small, small.charAt(0).toUpperCase() + small.slice(1)];
}
