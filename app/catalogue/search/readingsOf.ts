import { toHiragana, toKatakana } from "@/core/helpers/kana";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { TABLES } from "@/database/schema/TABLES";
import type { LanguageHelper } from "@/i18n/LanguageHelper";

interface Syllable {
  romaji: string;
  hiragana: string;
}

const DOUBLE_CONSONANT = /([^aeioun\W\d])(?=\1)/g;
const LONG_VOWEL = /([aeiou])\1/g;
const LATIN = /[a-z]/;

/** Converts a search term to hiragana. Drops an incomplete last syllable: "gakk" becomes "がっ". */
async function inHiragana(words: string): Promise<string[]> {
  if (!LATIN.test(words)) return [toHiragana(words)];
  const syllables = await CurrentDatabase.getList<Syllable>(
    `SELECT romaji, hiragana FROM ${TABLES.CHARACTER_MAPPING} ORDER BY LENGTH(romaji) DESC`,
  );
  // "koohii" is written "コーヒー" with a mark for the long vowel, but "ookii" is written without it.
  const spellings = new Set([words, words.replace(LONG_VOWEL, "$1ー")]);
  return [...spellings].map((spelling) =>
    syllables
      .reduce(
        (text, { romaji, hiragana }) => text.replaceAll(romaji, hiragana),
        spelling.replace(DOUBLE_CONSONANT, "っ"),
      )
      .replace(/[a-z]{1,2}$/, ""),
  );
}

/**
 * Returns the readings to search for. Chinese: the words as typed, and without spaces. Japanese:
 * hiragana and katakana, even if Latin letters were typed.
 */
export async function readingsOf(words: string, languageHelper: LanguageHelper): Promise<string[]> {
  if (!languageHelper.isWithTranscription()) return [];
  if (!languageHelper.isJapanese()) return [...new Set([words, words.replaceAll(" ", "")])];
  const hiragana = (await inHiragana(words)).filter((text) => text && !LATIN.test(text));
  return hiragana.flatMap((text) => [text, toKatakana(text)]);
}
