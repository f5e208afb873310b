import { random } from "@/platform/random";
import { ArrayHelper } from "./ArrayHelper";
import { characterClass } from "./characterRanges";
import { DIACRITICS, LETTERS_AND_NUMBERS } from "./characterRanges.generated";

export type AccentVerdict = "unknown" | "full-correct" | "almost-correct" | "full-incorrect";

/** The tables of characters are long: a pattern is made when it is first needed, not at the start. */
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

/** A character is a code point; what it is follows Unicode 16.0 on every device. */
export class StringHelper {
  /** Puts the values in place of {0}, {1} and so on; a placeholder without a value stays. */
  static format(text: string, ...values: unknown[]): string {
    if (!text.includes("{")) return text;
    return text.replace(/\{(0|[1-9]\d*)\}/g, (placeholder, position) =>
      String(values[position] ?? placeholder),
    );
  }

  /** Matches one character that is no letter, number or white space. New each time: it has a state. */
  static getPunctuationsRegex(): RegExp {
    return new RegExp(punctuation());
  }

  static getEmailRegex(): RegExp {
    return EMAIL;
  }

  /** Whether there is nothing but punctuation; also true of an empty text. */
  static isPunctuation(text: string): boolean {
    return text.trim().replace(punctuation(), "") === "";
  }

  /** Whether no space stands between this word and the one before it. */
  static isLeftNoSpacePunctuation(text: string): boolean {
    return LEFT_NO_SPACE.test(text);
  }

  /** Whether no space stands between this word and the next one. */
  static isRightNoSpacePunctuation(text: string): boolean {
    return RIGHT_NO_SPACE.test(text);
  }

  /** Makes typed answers comparable: "Don't go!" becomes "dontgo". */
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

  /** Another order of the letters, unless there is none. */
  static shuffle(word: string): string {
    let characters = [...word];
    if (new Set(characters).size < 2) return word;
    do characters = ArrayHelper.shuffleArray(characters);
    while (characters.join("") === word);
    return characters.join("");
  }
}
