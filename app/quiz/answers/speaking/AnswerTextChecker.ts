import { toHiragana } from "@/core/helpers/kana";
import { QUIZ_CONSTANTS } from "@/core/shared/QUIZ_CONSTANTS";
import { StrongAnswerFormatOptions } from "@/core/shared/speechAnswers";
import { levenshteinDistance } from "./levenshteinDistance";
import type { TextFormatter } from "./TextFormatter";

interface ComparedTexts {
  expected: string;
  spoken: string;
  /** The texts before they were formatted. */
  raw: { expected: string; spoken: string };
}

type Comparison = (texts: ComparedTexts) => boolean;

/** A part of the word is enough: "perro" for "el perro". */
const containsRaw: Comparison = ({ raw }) => raw.expected.includes(raw.spoken);
const contains: Comparison = ({ expected, spoken }) => expected.includes(spoken);

/** Recognizers misspell words, so some wrong letters are accepted. */
const isSimilar: Comparison = ({ expected, spoken }) =>
  levenshteinDistance(expected, spoken) / spoken.length <= QUIZ_CONSTANTS.MAX_DIFFERENCE_FAULT;

/** Recognizers write some words in the other kana: "だめ" for "ダメ". */
const soundsSame: Comparison = ({ expected, spoken }) =>
  toHiragana(expected) === toHiragana(spoken);

/**
 * What is accepted besides the exact text. These languages allow no misspellings, because one
 * different character makes a different word.
 */
const LENIENCIES: Record<string, readonly Comparison[]> = {
  ja: [containsRaw, soundsSame],
  ko: [contains],
  zh: [contains],
};
const LENIENCIES_WITH_LETTERS = [containsRaw, isSimilar];

/** Compares a word that was said with the expected one. */
export class AnswerTextChecker {
  private readonly leniencies: readonly Comparison[];

  constructor(
    language: string,
    private readonly formatter: TextFormatter,
  ) {
    this.leniencies = LENIENCIES[language] ?? LENIENCIES_WITH_LETTERS;
  }

  /**
   * Unless `isLast` is set, a part of the word isn't enough, because more may follow: "no" may be
   * the beginning of "no tiene importancia".
   */
  compare(expected: string, spoken: string, isLast: boolean): boolean {
    const texts = {
      ...this.formatter.formatBoth(expected, spoken, StrongAnswerFormatOptions),
      raw: { expected, spoken },
    };
    // Only punctuation was recognized. It would be right, because any text contains an empty one.
    if (texts.spoken === "") return false;
    if (texts.expected === texts.spoken) return true;
    if (this.formatter.isSameInFigures(expected, spoken)) return true;
    if (!isLast && contains(texts)) return false;
    return this.leniencies.some((isEnough) => isEnough(texts));
  }
}
