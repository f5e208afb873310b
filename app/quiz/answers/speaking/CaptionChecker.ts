import { APP_CONFIG } from "@/core/config/APP_CONFIG";
import { QUIZ_CONSTANTS } from "@/core/shared/QUIZ_CONSTANTS";
import type { SpokenAnswerChecker } from "./SpokenAnswerChecker";
import type { TextFormatter } from "./TextFormatter";

const { DEFAULT_COINCIDENCE_COEFFICIENT_CONTAINS_TIME } = QUIZ_CONSTANTS;
const { minimum_coincidence_hieroglyph, minimum_coincidence_latin } =
  APP_CONFIG.app.quiz.recognition;

const WORDS = { isRemoveAccents: true, isRemovePunctuation: true, isReplaceApostrophes: true };
const CHARACTERS = { ...WORDS, isRemoveWhitespaces: true };

/** "14:30", and in French "14h30". */
const TIME = /\d{1,2}(:\d{2}|h)/;

/**
 * A sentence is right as soon as all of it was heard. When the learner has ended, most of its words
 * are enough, in any order.
 */
export class CaptionChecker implements SpokenAnswerChecker {
  /**
   * Of the ways in which the sentence may be written the first one is the learner's. Languages
   * without blanks between their words are compared character by character.
   */
  constructor(
    private readonly spellings: readonly [string, ...string[]],
    private readonly formatter: TextFormatter,
    private readonly isWithCharacters: boolean,
  ) {}

  check(text: string): boolean {
    const spoken = this.formatter.format(text, CHARACTERS);
    return (
      spoken !== "" &&
      this.spellings.some((one) => spoken === this.formatter.format(one, CHARACTERS))
    );
  }

  checkFinal(texts: readonly string[]): boolean {
    const spellings = this.spellings.map((one) => this.split(one));
    return texts.some((text) => {
      const spoken = this.split(text);
      const share = this.getShareNeeded(text);
      return this.check(text) || spellings.some((parts) => isMostHeard(parts, spoken, share));
    });
  }

  getCorrectValue(): string {
    return this.spellings[0];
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

function isMostHeard(expected: Set<string>, spoken: Set<string>, share: number): boolean {
  const heard = [...expected].filter((part) => spoken.has(part));
  return heard.length > 0 && heard.length / expected.size >= share;
}
