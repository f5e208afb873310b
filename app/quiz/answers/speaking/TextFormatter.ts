import { StringHelper } from "@/core/helpers/StringHelper";
import { StrongAnswerFormatOptions } from "@/core/shared/speechAnswers";
import { isReadAs } from "./numbers/figures";
import { numberToWords } from "./numbers/numberToWords";
import { applyRules, type Rule } from "./numbers/rules";
import { unifyNumbers } from "./numbers/unifyNumbers";

export interface TextFormatOptions {
  isReplaceApostrophes?: boolean;
  isRemovePunctuation?: boolean;
  isRemoveWhitespaces?: boolean;
  isRemoveAccents?: boolean;
}

const DOTTED_THOUSANDS = /\b\d{1,3}(\.\d{3})+\b/g;
const COMMA_THOUSANDS = /\b\d{1,3}(,\d{3})+\b/g;
/** Matches the hours in "14h30", which is read as "14 heures 30". */
const HOURS = /\b(\d{1,2})h(?=\d|\b)/g;
const HOUR: Record<string, string> = { es: "hora", fr: "heure", pt: "hora" };
/** Matches whole numbers, and times such as 14:30, of which only the hours are used. */
const NUMBER_OR_TIME = /\b(\d+):\d+\b|\b\d+\b/g;
const DIGIT_OR_SIGN = /[\d€$%]/;

/**
 * Rules for other spellings of the same words, such as "2.º" for "2º" and "2ème" for "2e". "ß" stays
 * where "ss" makes another word, as in "Maße" and "Masse". The last rule is for percentages, because
 * Chinese says "percent" before the number.
 */
const SPELLINGS: readonly Rule[] = [
  [/œ/gi, "oe"],
  [/(?<=\d)\.(?=[º°ª]|er\b)/g, ""],
  [/(?<=\d)[eè]m?(?=r?e\b)/gi, ""],
  [/(?<!\b(?:Ma|Bu|Flo|Scho|Ru|A))ß/gi, "ss"],
  [/\bok[ae]y\b|окей|オッケー|オーケー|오케이/gi, "OK"],
  [/百分之([零一二三四五六七八九十百点\d.]+)/g, "$1%"],
];

/**
 * Makes spoken and expected texts comparable: recognizers write numbers as digits, and differ in
 * capitals and punctuation.
 */
export class TextFormatter {
  /** Created only once, because that takes longer than formatting a sentence. */
  private readonly punctuation = StringHelper.getPunctuationsRegex();

  /** `language` is the code of the language being learned, such as "es". */
  constructor(private readonly language: string) {}

  /**
   * Whether the texts are the same when they are read out: "$2.50" matches "two dollars fifty", "3rd"
   * matches "third", and "cœur" matches "coeur".
   */
  isSameAloud(expectedText: string, spokenText: string): boolean {
    const expected = applyRules(SPELLINGS, expectedText);
    const spoken = applyRules(SPELLINGS, spokenText);
    const same = this.formatBoth(expected, spoken, StrongAnswerFormatOptions);
    const context = {
      format: (text: string) => this.format(text, StrongAnswerFormatOptions, true),
      isCurrencyOptional: !/\d/.test(expected),
    };
    return (
      same.expected === same.spoken ||
      isReadAs(spoken, expected, this.language, context) ||
      isReadAs(expected, spoken, this.language, context)
    );
  }

  /**
   * Formats both texts so that they can be compared. If one of them contains digits, "una" and
   * "uno" become the same word, because "1" can stand for both.
   */
  formatBoth(expected: string, spoken: string, options: TextFormatOptions) {
    const isWithDigits = DIGIT_OR_SIGN.test(expected + spoken);
    return {
      expected: this.format(expected, options, isWithDigits),
      spoken: this.format(spoken, options, isWithDigits),
    };
  }

  private format(text: string, options: TextFormatOptions, isWithDigits: boolean): string {
    let result = this.writeNumbersAsWords(text, isWithDigits)
      .replace("...", " ")
      .replace("。。。", " ");
    if (options.isReplaceApostrophes) result = StringHelper.normalizeApostrophes(result);
    if (options.isRemovePunctuation) result = result.replace(this.punctuation, "");
    if (options.isRemoveWhitespaces) result = result.replace(/\s/g, "");
    // Removing accents also splits Korean syllables into letters. They are joined again, because
    // unrelated sentences have most letters in common.
    if (options.isRemoveAccents) result = StringHelper.removeAccents(result).normalize("NFC");
    return StringHelper.removeExtraWhitespaces(result).toLowerCase();
  }

  private writeNumbersAsWords(text: string, isWithDigits: boolean): string {
    const hour = HOUR[this.language];
    const words = text
      .replace(DOTTED_THOUSANDS, (number) => number.replaceAll(".", ""))
      .replace(COMMA_THOUSANDS, (number) => number.replaceAll(",", ""))
      .replace(HOURS, (written, hours) =>
        hour ? `${hours} ${hour}${Number(hours) > 1 ? "s" : ""} ` : written,
      )
      .replace(NUMBER_OR_TIME, (number, hours) =>
        numberToWords(Number(hours ?? number), this.language),
      );
    return unifyNumbers(words, this.language, isWithDigits);
  }
}
