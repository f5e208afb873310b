import { ArrayHelper } from "@/core/helpers/ArrayHelper";
import { StringHelper } from "@/core/helpers/StringHelper";
import { QuizAnswerType } from "../../events/QuizAnswerType";

export interface Tile {
  character: string;
  /** Which of the learner's letters it takes. Spaces and punctuation are there from the start. */
  letterIndex?: number;
}

const { CORRECT, INCORRECT, PARTIALLY_CORRECT } = QuizAnswerType;

/** A letter and the accents that no single character has, such as the stress in Russian words. */
const CHARACTERS = /.[\u0300-\u036f]*/gsu;
const LATIN = /[a-z]/i;

const charactersOf = (text: string) => text.normalize("NFC").match(CHARACTERS) ?? [];
const lettersOf = (text: string) =>
  charactersOf(text).filter((one) => !StringHelper.isPunctuation(one));
const plain = (character = "") => ([...character][0] ?? "").toLowerCase();

/**
 * An answer with a place for each of its characters. What the learner has entered is a plain text:
 * its letters fill the places one after the other.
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

  /** The keys that the answer needs, each once. Where they lie by chance, there they stay. */
  getKeys(): readonly string[] {
    this.keys ??= ArrayHelper.shuffleArray([...new Set(this.letters.map(plain))]);
    return this.keys;
  }

  /** Letter by letter. One that lacks nothing but its accent is nearly right. */
  judge(text: string): QuizAnswerType[] {
    const entered = charactersOf(text);
    return this.letters.map((letter, index) => {
      const verdict = StringHelper.compareWithAccents(plain(letter), plain(entered[index]));
      if (verdict === "full-correct") return CORRECT;
      return verdict === "almost-correct" ? PARTIALLY_CORRECT : INCORRECT;
    });
  }

  checkAnswer(text: string): QuizAnswerType {
    const verdicts = this.judge(text);
    const worst = [INCORRECT, PARTIALLY_CORRECT].find((verdict) => verdicts.includes(verdict));
    return worst ?? CORRECT;
  }

  /** The expected letters where the learner left out an accent, or put one. */
  getAccentMistakes(text: string): string[] {
    const verdicts = this.judge(text);
    return this.letters.filter((_letter, index) => verdicts[index] === PARTIALLY_CORRECT);
  }

  /** The first letters of the answer; those that the learner has entered after them stay. */
  reveal(text: string, count: number): string {
    const revealed = this.letters.slice(0, count).map(plain);
    return [...revealed, ...charactersOf(text).slice(count)].join("");
  }

  /** The learner's letters as they stand in their places, with what stands between them. */
  place(text: string): string {
    const entered = charactersOf(text);
    const last = this.tiles.findIndex(({ letterIndex }) => letterIndex === entered.length - 1);
    return this.tiles
      .slice(0, last + 1)
      .map(({ character, letterIndex }) =>
        letterIndex === undefined ? character : entered[letterIndex],
      )
      .join("");
  }

  /** What has a place of a text that was written freely. */
  fit(text: string): string {
    return lettersOf(text).slice(0, this.letters.length).join("");
  }

  /**
   * What a text field may keep of what was typed into it at `caret`. When all places are taken, new
   * letters replace those that follow.
   */
  accept(before: string, typed: string, caret: number): string {
    const letters = lettersOf(typed);
    const tooMany = letters.length - this.letters.length;
    if (tooMany <= 0 || this.isUnfinished(letters)) return letters.join("");
    const added = letters.length - charactersOf(before).length;
    const place = Math.min(caret + added, letters.length - tooMany);
    const isAtEnd = caret >= this.letters.length;
    letters.splice(isAtEnd ? this.letters.length - 1 : place, tooMany);
    return letters.join("");
  }

  /** Input methods write Latin letters until they have a whole syllable. */
  private isUnfinished(letters: readonly string[]): boolean {
    return letters.some((one) => LATIN.test(one)) && !this.letters.some((one) => LATIN.test(one));
  }
}
