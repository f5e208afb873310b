import { StringHelper } from "@/core/helpers/StringHelper";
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
/** Of a time only the hours are read. */
const NUMBER_OR_TIME = /\b(\d+):\d+\b|\b\d+\b/g;

/**
 * Recognizers write numbers as digits where sentences may spell them out, punctuation as they like,
 * and no capital letters. Here both become comparable.
 */
export class TextFormatter {
  /** The language that is learnt, as its code names it. */
  constructor(private readonly language: string) {}

  format(text: string, options: TextFormatOptions = {}): string {
    let result = this.writeNumbersAsWords(text).replace("...", " ").replace("。。。", " ");
    if (options.isReplaceApostrophes) result = StringHelper.normalizeApostrophes(result);
    if (options.isRemovePunctuation)
      result = result.replace(StringHelper.getPunctuationsRegex(), "");
    if (options.isRemoveWhitespaces) result = result.replace(/\s/g, "");
    // Without accents a text is taken apart: Korean syllables would stay in pieces, and unrelated
    // sentences share most of those.
    if (options.isRemoveAccents) result = StringHelper.removeAccents(result).normalize("NFC");
    return StringHelper.removeExtraWhitespaces(result).toLowerCase();
  }

  private writeNumbersAsWords(text: string): string {
    const words = text
      .replace(DOTTED_THOUSANDS, (number) => number.replaceAll(".", ""))
      .replace(COMMA_THOUSANDS, (number) => number.replaceAll(",", ""))
      .replace(NUMBER_OR_TIME, (number, hours) =>
        numberToWords(Number(hours ?? number), this.language),
      );
    return unifyNumbers(words, this.language);
  }
}
