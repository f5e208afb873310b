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
 * Checks a spoken sentence. While the learner is speaking, only the whole sentence is right. At the
 * end, a part of its words or characters is enough, in any order.
 */
export class CaptionChecker implements SpokenAnswerChecker {
  /**
   * Accepts any of the spellings, and shows the first one to the learner. If `isWithCharacters` is
   * true, compares characters instead of words.
   */
  constructor(
    private readonly spellings: readonly [string, ...string[]],
    private readonly formatter: TextFormatter,
    private readonly isWithCharacters: boolean,
  ) {}

  check(text: string): boolean {
    return this.spellings.some((one) => {
      const { expected, spoken } = this.formatter.formatBoth(one, text, CHARACTERS);
      if (spoken === "") return false;
      return spoken === expected || this.formatter.isSameAloud(one, text);
    });
  }

  checkFinal(texts: readonly string[]): boolean {
    return texts.some(
      (text) => this.check(text) || this.spellings.some((one) => this.isMostHeard(one, text)),
    );
  }

  getCorrectValue(): string {
    return this.spellings[0];
  }

  private isMostHeard(sentence: string, text: string): boolean {
    const options = this.isWithCharacters ? CHARACTERS : WORDS;
    const { expected, spoken } = this.formatter.formatBoth(sentence, text, options);
    const parts = this.split(expected);
    const spokenParts = this.split(spoken);
    const heard = [...parts].filter((part) => spokenParts.has(part));
    return heard.length > 0 && heard.length / parts.size >= this.getShareNeeded(text);
  }

  /** Returns each word or character once. */
  private split(text: string): Set<string> {
    const parts = this.isWithCharacters ? [...text] : text.split(" ");
    return new Set(parts.filter((part) => part !== ""));
  }

  /**
   * Returns the share of the words or characters that must be recognized. It is lower if the spoken
   * text contains a time: learners may say "half past two", but the recognizer writes "2:30".
   */
  private getShareNeeded(spoken: string): number {
    if (TIME.test(spoken)) return DEFAULT_COINCIDENCE_COEFFICIENT_CONTAINS_TIME;
    return this.isWithCharacters ? minimum_coincidence_hieroglyph : minimum_coincidence_latin;
  }
}
