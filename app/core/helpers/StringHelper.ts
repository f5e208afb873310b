import { random } from "@/platform/random";
import { ArrayHelper } from "./ArrayHelper";
import { characterClass } from "./characterRanges";
import { DIACRITICS, LETTERS_AND_NUMBERS } from "./characterRanges.generated";

export type AccentVerdict = "unknown" | "full-correct" | "almost-correct" | "full-incorrect";

/** Creates a pattern when it is first needed. The long character tables would slow the launch. */
function lazyPattern(sourceOf: () => string): () => RegExp {
  let pattern: RegExp | undefined;
  return () => {
    pattern ??= new RegExp(sourceOf(), "gu");
    return pattern;
  };
}
const punctuation = lazyPattern(() => `[^${characterClass(LETTERS_AND_NUMBERS)}\\s]`);
const diacritic = lazyPattern(() => `[${characterClass(DIACRITICS)}]`);
const ACCENT = /[\u0300-\u036f]/g;
const APOSTROPHES = /[\u2019\u2018\u2032\u0060\u201b]+/g;
const LEFT_NO_SPACE = /[,.!?;:»]/;
const RIGHT_NO_SPACE = /[¿\\¡([{«<]/;
const EMAIL = /^[\w.!#$%&'*+/=?^`{|}~-]+@(?:[a-z\d-]+\.)+[a-z]{2,}$/i;
const TOKEN_ALPHABET = "abcdefghijklmnopqrstuvwxyz0123456789";

const withoutDiacritics = (text: string) => text.normalize("NFD").replace(diacritic(), "");

/** Counts characters as code points. All devices classify them by Unicode 16.0. */
export class StringHelper {
  /** Replaces {0}, {1} and so on with the values. Placeholders without a value stay. */
  static format(text: string, ...values: unknown[]): string {
    if (!text.includes("{")) return text;
    return text.replace(/\{(0|[1-9]\d*)\}/g, (placeholder, position) =>
      String(values[position] ?? placeholder),
    );
  }

  /** Returns a new instance each time, because global patterns have state. */
  static getPunctuationsRegex(): RegExp {
    return new RegExp(punctuation());
  }

  static getEmailRegex(): RegExp {
    return EMAIL;
  }

  /** Whether the text consists only of punctuation. Also true for an empty text. */
  static isPunctuation(text: string): boolean {
    return text.trim().replace(punctuation(), "") === "";
  }

  /** Whether there is no space between this text and the word before it. */
  static isLeftNoSpacePunctuation(text: string): boolean {
    return LEFT_NO_SPACE.test(text);
  }

  /** Whether there is no space between this text and the next word. */
  static isRightNoSpacePunctuation(text: string): boolean {
    return RIGHT_NO_SPACE.test(text);
  }

  /** Normalizes typed answers for comparison: "Don't go!" becomes "dontgo". */
  static prepareFormattedString(text: string): string {
    return text.replace(punctuation(), "").replace(/\s/g, "").toLowerCase();
  }

  static replaceEllipsis(text: string): string {
    return text.replaceAll("...", " ");
  }

  static removeAccents(text: string): string {
    return text.normalize("NFD").replace(ACCENT, "");
  }

  static normalizeApostrophes(text: string): string {
    return text.replace(APOSTROPHES, "'");
  }

  static compareWithAccents(first?: string | null, second?: string | null): AccentVerdict {
    if (typeof first !== "string" || typeof second !== "string") return "unknown";
    if (first === second) return "full-correct";
    const isAlmostSame = withoutDiacritics(first) === withoutDiacritics(second);
    return isAlmostSame ? "almost-correct" : "full-incorrect";
  }

  static removeExtraWhitespaces(text: string): string {
    return text.replace(/\s+/g, " ").trim();
  }

  static limitedText(text: string | null | undefined, limit: number, suffix = "..."): string {
    const characters = [...(text ?? "")];
    return characters.length > limit
      ? characters.slice(0, limit).join("") + suffix
      : characters.join("");
  }

  static randomToken(length = 5): string {
    const characters = Array.from({ length: Math.max(length, 0) }, () =>
      TOKEN_ALPHABET.charAt(Math.floor(random.next() * TOKEN_ALPHABET.length)),
    );
    return characters.join("");
  }

  /** Returns the letters in a different order, unless they are all the same. */
  static shuffle(word: string): string {
    let characters = [...word];
    if (new Set(characters).size < 2) return word;
    do characters = ArrayHelper.shuffleArray(characters);
    while (characters.join("") === word);
    return characters.join("");
  }
}
