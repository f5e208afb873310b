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

/** Recognizers confuse the two Japanese syllabaries: they write "だめ" for "ダメ". */
const soundsSame: Comparison = ({ expected, spoken }) =>
  toHiragana(expected) === toHiragana(spoken);

/**
 * What is accepted besides the exact text, by language. These languages allow no misspellings,
 * because one different character makes a different word.
 */
const LENIENCIES: Record<string, readonly Comparison[]> = {
  ja: [containsRaw, soundsSame],
  ko: [contains],
  zh: [contains],
};
const LENIENCIES_WITH_LETTERS = [containsRaw, isSimilar];

/** Compares a spoken word with the expected word. */
export class AnswerTextChecker {
  private readonly leniencies: readonly Comparison[];

  constructor(
    language: string,
    private readonly formatter: TextFormatter,
  ) {
    this.leniencies = LENIENCIES[language] ?? LENIENCIES_WITH_LETTERS;
  }

  /**
   * Returns whether the spoken text is right. Unless `isLast` is set, a part of the word isn't
   * enough, because the learner may still be speaking: "no" may be the beginning of "no tiene
   * importancia".
   */
  compare(expected: string, spoken: string, isLast: boolean): boolean {
    const texts = {
      ...this.formatter.formatBoth(expected, spoken, StrongAnswerFormatOptions),
      raw: { expected, spoken },
    };
    // Punctuation alone isn't an answer. Without this check, it could count as right, because any
    // text contains an empty string.
    if (texts.spoken === "") return false;
    if (texts.expected === texts.spoken) return true;
    if (this.formatter.isSameAloud(expected, spoken)) return true;
    if (!isLast && contains(texts)) return false;
    return this.leniencies.some((isEnough) => isEnough(texts));
  }
}
