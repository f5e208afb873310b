import { toHiragana } from "@/core/helpers/kana";
import { QUIZ_CONSTANTS } from "@/core/shared/QUIZ_CONSTANTS";
import { StrongAnswerFormatOptions } from "@/core/shared/speechAnswers";
import { levenshteinDistance } from "./levenshteinDistance";
import type { TextFormatter } from "./TextFormatter";

interface ComparedTexts {
  expected: string;
  spoken: string;
  /** As they were given. */
  raw: { expected: string; spoken: string };
}

type Comparison = (texts: ComparedTexts) => boolean;

/** A part of the word is enough: "perro" for "el perro". */
const containsRaw: Comparison = ({ raw }) => raw.expected.includes(raw.spoken);
const contains: Comparison = ({ expected, spoken }) => expected.includes(spoken);

/** Recognizers misspell what they hear. */
const isSimilar: Comparison = ({ expected, spoken }) =>
  levenshteinDistance(expected, spoken) / spoken.length <= QUIZ_CONSTANTS.MAX_DIFFERENCE_FAULT;

/** Recognizers write some words in the other kana: "だめ" for "ダメ". */
const soundsSame: Comparison = ({ expected, spoken }) =>
  toHiragana(expected) === toHiragana(spoken);

/** What counts as right besides the same text. One other character is another word. */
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

  /** A part of the word counts only when nothing more follows: "no" may begin "no tiene importancia". */
  compare(expected: string, spoken: string, isLast: boolean): boolean {
    const texts = {
      ...this.formatter.formatBoth(expected, spoken, StrongAnswerFormatOptions),
      raw: { expected, spoken },
    };
    // Every text contains what is nothing but punctuation.
    if (texts.spoken === "") return false;
    if (texts.expected === texts.spoken) return true;
    if (this.formatter.isSameInFigures(expected, spoken)) return true;
    if (!isLast && contains(texts)) return false;
    return this.leniencies.some((isEnough) => isEnough(texts));
  }
}
