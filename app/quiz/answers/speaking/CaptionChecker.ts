import { APP_CONFIG } from "@/core/config/APP_CONFIG";
import { QUIZ_CONSTANTS } from "@/core/shared/QUIZ_CONSTANTS";
import type { SpokenAnswerChecker } from "./SpokenAnswerChecker";
import type { TextFormatter } from "./TextFormatter";

const { DEFAULT_COINCIDENCE_COEFFICIENT_CONTAINS_TIME } = QUIZ_CONSTANTS;
const { minimum_coincidence_hieroglyph, minimum_coincidence_latin } =
  APP_CONFIG.app.quiz.recognition;

const WORDS = { isRemoveAccents: true, isRemovePunctuation: true, isReplaceApostrophes: true };
const CHARACTERS = { ...WORDS, isRemoveWhitespaces: true };

const TIME = /\d{1,2}:\d{2}/;

/**
 * A sentence is right as soon as all of it was heard. When the learner has ended, most of its words
 * are enough, in any order.
 */
export class CaptionChecker implements SpokenAnswerChecker {
  private readonly expected: string;

  /** Languages without blanks between their words are compared character by character. */
  constructor(
    words: readonly string[],
    private readonly formatter: TextFormatter,
    private readonly isWithCharacters: boolean,
  ) {
    this.expected = words.join(" ");
  }

  check(text: string): boolean {
    const spoken = this.formatter.format(text, CHARACTERS);
    return spoken !== "" && spoken === this.formatter.format(this.expected, CHARACTERS);
  }

  checkFinal(texts: readonly string[]): boolean {
    const expected = this.split(this.expected);
    return texts.some((text) => {
      const spoken = this.split(text);
      const heard = [...expected].filter((part) => spoken.has(part));
      return heard.length > 0 && heard.length / expected.size >= this.getShareNeeded(text);
    });
  }

  getCorrectValue(): string {
    return this.expected;
  }

  /** Each word or character once. */
  private split(text: string): Set<string> {
    const parts = this.isWithCharacters
      ? [...this.formatter.format(text, CHARACTERS)]
      : this.formatter.format(text, WORDS).split(" ");
    return new Set(parts.filter((part) => part !== ""));
  }

  /** There are many ways to say a time, and the recognizer writes all of them alike. */
  private getShareNeeded(spoken: string): number {
    if (TIME.test(spoken)) return DEFAULT_COINCIDENCE_COEFFICIENT_CONTAINS_TIME;
    return this.isWithCharacters ? minimum_coincidence_hieroglyph : minimum_coincidence_latin;
  }
}
