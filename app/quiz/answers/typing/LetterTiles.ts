import { ArrayHelper } from "@/core/helpers/ArrayHelper";
import { StringHelper } from "@/core/helpers/StringHelper";
import { QuizAnswerType } from "../../events/QuizAnswerType";

export interface Tile {
  character: string;
  /**
   * The index of the learner's letter on this tile. Not set for spaces and punctuation, which are
   * shown from the start.
   */
  letterIndex?: number;
}

const { CORRECT, INCORRECT, NONE, PARTIALLY_CORRECT } = QuizAnswerType;

/** Matches a letter with its combining accents, such as the stress mark in Russian words. */
const CHARACTERS = /.[\u0300-\u036f]*/gsu;
const LATIN = /[a-z]/i;

/** Stands for a missing letter in the learner's text. */
const GAP = " ";

const charactersOf = (text: string): string[] => text.normalize("NFC").match(CHARACTERS) ?? [];
const isLetter = (character: string) => !StringHelper.isPunctuation(character);
const lettersOf = (text: string) => charactersOf(text).filter(isLetter);
const plain = (character = "") => ([...character][0] ?? "").toLowerCase();

/**
 * Finds what has changed in a text field. `caret` is the position before the change: it shows which
 * of several equal letters was added or deleted.
 */
function findChange(before: readonly string[], after: readonly string[], caret: number) {
  const longest = Math.min(before.length - caret, after.length);
  let behind = 0;
  while (behind < longest && before.at(-1 - behind) === after.at(-1 - behind)) behind += 1;
  const end = before.length - behind;
  const inserted = after.slice(0, after.length - behind);
  let start = 0;
  while (start < end && before[start] === inserted[start]) start += 1;
  return { start, end, inserted: inserted.slice(start) };
}

/**
 * An answer as a row of tiles, one for each character. The learner's text is a string with one
 * character for each letter of the answer. A space stands for a missing letter.
 */
export class LetterTiles {
  readonly tiles: readonly Tile[];
  private readonly letters: readonly string[];
  private keys: readonly string[] | undefined;

  constructor(answer: string) {
    const letters: string[] = [];
    this.tiles = charactersOf(StringHelper.replaceEllipsis(answer)).map((character) => {
      if (StringHelper.isPunctuation(character)) return { character };
      letters.push(character);
      return { character, letterIndex: letters.length - 1 };
    });
    this.letters = letters;
  }

  getCount(): number {
    return this.letters.length;
  }

  /**
   * Returns each letter of the answer once, for the keyboard. The order is random, but the same in
   * each call.
   */
  getKeys(): readonly string[] {
    this.keys ??= ArrayHelper.shuffleArray([...new Set(this.letters.map(plain))]);
    return this.keys;
  }

  /** Checks each letter. If only the accent is wrong, the letter is partially correct. */
  judge(text: string): QuizAnswerType[] {
    const entered = charactersOf(text);
    return this.letters.map((letter, index) => {
      const verdict = StringHelper.compareWithAccents(plain(letter), plain(entered[index]));
      if (verdict === "full-correct") return CORRECT;
      return verdict === "almost-correct" ? PARTIALLY_CORRECT : INCORRECT;
    });
  }

  /** Like `judge`, but missing letters aren't mistakes, because the learner is still typing. */
  judgeEntered(text: string): QuizAnswerType[] {
    const verdicts = this.judge(text);
    return verdicts.map((verdict, index) => {
      const entered = charactersOf(text)[index] ?? GAP;
      return entered === GAP ? NONE : verdict;
    });
  }

  checkAnswer(text: string): QuizAnswerType {
    const verdicts = this.judge(text);
    const worst = [INCORRECT, PARTIALLY_CORRECT].find((verdict) => verdicts.includes(verdict));
    return worst ?? CORRECT;
  }

  /** Returns the letters of the answer for which the learner's accent is missing or wrong. */
  getAccentMistakes(text: string): string[] {
    const verdicts = this.judge(text);
    return this.letters.filter((_letter, index) => verdicts[index] === PARTIALLY_CORRECT);
  }

  /**
   * Replaces the first `count` letters with the right ones. The learner's other letters don't
   * change.
   */
  reveal(text: string, count: number): string {
    const revealed = this.letters.slice(0, count).map(plain);
    return [...revealed, ...charactersOf(text).slice(count)].join("");
  }

  /**
   * Adds the answer's spaces and punctuation to the learner's letters. Shows missing letters as
   * "_".
   */
  place(text: string): string {
    const entered = charactersOf(text);
    const last = this.tiles.findIndex(({ letterIndex }) => letterIndex === entered.length - 1);
    return this.tiles
      .slice(0, last + 1)
      .map(({ character, letterIndex = -1 }) => {
        const letter = entered[letterIndex] ?? character;
        return letter === GAP && letterIndex >= 0 ? "_" : letter;
      })
      .join("");
  }

  /**
   * Turns freely typed text into letters for the tiles. Leaves out spaces, punctuation and surplus
   * letters.
   */
  fit(text: string): string {
    return lettersOf(text).slice(0, this.letters.length).join("");
  }

  /** Returns the position of the first missing letter, or the end of the text. */
  findOpenPlace(text: string): number {
    const entered = charactersOf(text);
    const gap = entered.indexOf(GAP);
    return gap < 0 ? entered.length : gap;
  }

  /** Adds a letter in the first gap, or at the end. */
  put(text: string, letter: string): string {
    const entered = charactersOf(text);
    const place = this.findOpenPlace(text);
    if (place < this.letters.length) entered[place] = letter;
    return entered.join("");
  }

  removeLast(text: string): string {
    return charactersOf(text).slice(0, -1).join("").trimEnd();
  }

  /**
   * Returns the text and the caret after the learner has changed the text field. `caret` is the
   * position before the change. A new letter replaces the letter there, and a deleted letter leaves
   * a gap, so that the other letters keep their places.
   */
  edit(before: string, typed: string, caret: number): { text: string; caret: number } {
    const entered = charactersOf(before);
    const { start, end, inserted } = findChange(entered, charactersOf(typed), caret);
    if (this.isUnfinished(inserted)) return { text: typed, caret: start + inserted.length };
    const letters = inserted.filter(isLetter);
    if (inserted.length > 0 && letters.length === 0) return { text: before, caret: start };
    // If the answer is already complete, a letter typed after it replaces its last letter.
    const place = Math.min(start, this.letters.length - 1);
    entered.fill(GAP, start, end);
    letters.forEach((letter, index) => {
      entered[place + index] = letter;
    });
    const kept = entered.slice(0, this.letters.length);
    return { text: kept.join(""), caret: Math.min(place + letters.length, this.letters.length) };
  }

  /**
   * Whether a character is still being typed: until it is complete, input methods for Japanese or
   * Chinese show Latin letters.
   */
  private isUnfinished(letters: readonly string[]): boolean {
    return letters.some((one) => LATIN.test(one)) && !this.letters.some((one) => LATIN.test(one));
  }
}
