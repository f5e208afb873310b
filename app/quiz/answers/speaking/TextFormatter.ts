import { StringHelper } from "@/core/helpers/StringHelper";
import { StrongAnswerFormatOptions } from "@/core/shared/speechAnswers";
import { isReadAs } from "./numbers/figures";
import { numberToWords } from "./numbers/numberToWords";
import { unifyNumbers } from "./numbers/unifyNumbers";

export interface TextFormatOptions {
  isReplaceApostrophes?: boolean;
  isRemovePunctuation?: boolean;
  isRemoveWhitespaces?: boolean;
  isRemoveAccents?: boolean;
}

const DOTTED_THOUSANDS = /\b\d{1,3}(\.\d{3})+\b/g;
const COMMA_THOUSANDS = /\b\d{1,3}(,\d{3})+\b/g;
/** "14h30" is "14 heures 30", "1h" is "1 heure". */
const HOURS = /\b(\d{1,2})h(?=\d|\b)/g;
const HOUR: Record<string, string> = { es: "hora", fr: "heure", pt: "hora" };
/** Of a time only the hours are read. */
const NUMBER_OR_TIME = /\b(\d+):\d+\b|\b\d+\b/g;
const DIGIT_OR_SIGN = /[\d€$%]/;

/**
 * Recognizers write numbers as digits where sentences may spell them out, punctuation as they like,
 * and no capital letters. Here both become comparable.
 */
export class TextFormatter {
  /** The language that is learnt, as its code names it. */
  constructor(private readonly language: string) {}

  /** Whether one says all of the other, with prices and days in figures: "$2.50", "3rd". */
  isSameInFigures(expected: string, spoken: string): boolean {
    const context = {
      format: (text: string) => this.format(text, StrongAnswerFormatOptions, true),
      isCurrencyOptional: !/\d/.test(expected),
    };
    return (
      isReadAs(spoken, expected, this.language, context) ||
      isReadAs(expected, spoken, this.language, context)
    );
  }

  /** Where one of them has digits, the other one's "una" and "uno" are the same. */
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
    if (options.isRemovePunctuation)
      result = result.replace(StringHelper.getPunctuationsRegex(), "");
    if (options.isRemoveWhitespaces) result = result.replace(/\s/g, "");
    // Without accents a text is taken apart: Korean syllables would stay in pieces, and unrelated
    // sentences share most of those.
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
