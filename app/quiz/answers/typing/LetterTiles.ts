import { ArrayHelper } from "@/core/helpers/ArrayHelper";
import { StringHelper } from "@/core/helpers/StringHelper";
import { QuizAnswerType } from "../../events/QuizAnswerType";

export interface Tile {
  character: string;
  /** Which of the learner's letters it takes. Spaces and punctuation are there from the start. */
  letterIndex?: number;
}

const { CORRECT, INCORRECT, NONE, PARTIALLY_CORRECT } = QuizAnswerType;

/** A letter and the accents that no single character has, such as the stress in Russian words. */
const CHARACTERS = /.[\u0300-\u036f]*/gsu;
const LATIN = /[a-z]/i;

/** In the learner's text, for a place that is still open. */
const GAP = " ";

const charactersOf = (text: string): string[] => text.normalize("NFC").match(CHARACTERS) ?? [];
const isLetter = (character: string) => !StringHelper.isPunctuation(character);
const lettersOf = (text: string) => charactersOf(text).filter(isLetter);
const plain = (character = "") => ([...character][0] ?? "").toLowerCase();

/**
 * What became of a text in a field. Where the same letter stands twice, the caret before the change
 * tells which one it was.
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
 * An answer with a place for each of its characters. What the learner has entered is a plain text
 * with a character for each letter of the answer: a blank where a place is still open.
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

  /** While the learner types, an open place is no mistake yet. */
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
      .map(({ character, letterIndex = -1 }) => {
        const letter = entered[letterIndex] ?? character;
        return letter === GAP && letterIndex >= 0 ? "_" : letter;
      })
      .join("");
  }

  /** What has a place of a text that was written freely. */
  fit(text: string): string {
    return lettersOf(text).slice(0, this.letters.length).join("");
  }

  /** The first open place, or the end of the text. */
  findOpenPlace(text: string): number {
    const entered = charactersOf(text);
    const gap = entered.indexOf(GAP);
    return gap < 0 ? entered.length : gap;
  }

  /** A letter goes into the first open place. */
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
   * What a text field may keep of what was typed into it at `caret`, and where the next letter goes.
   * Each letter keeps its place: a new one takes that of the caret, a deleted one leaves its open.
   */
  edit(before: string, typed: string, caret: number): { text: string; caret: number } {
    const entered = charactersOf(before);
    const { start, end, inserted } = findChange(entered, charactersOf(typed), caret);
    if (this.isUnfinished(inserted)) return { text: typed, caret: start + inserted.length };
    const letters = inserted.filter(isLetter);
    if (inserted.length > 0 && letters.length === 0) return { text: before, caret: start };
    // When all places are taken, the last one takes what follows.
    const place = Math.min(start, this.letters.length - 1);
    entered.fill(GAP, start, end);
    letters.forEach((letter, index) => {
      entered[place + index] = letter;
    });
    const kept = entered.slice(0, this.letters.length);
    return { text: kept.join(""), caret: Math.min(place + letters.length, this.letters.length) };
  }

  /** Input methods write Latin letters until they have a whole syllable. */
  private isUnfinished(letters: readonly string[]): boolean {
    return letters.some((one) => LATIN.test(one)) && !this.letters.some((one) => LATIN.test(one));
  }
}
