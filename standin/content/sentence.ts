import { type Dictionary, type Entry, withoutMarks } from "./dictionary";
import { TAUGHT_PARTS_OF_SPEECH } from "./linguistics";
import type { Word } from "./types";

/** Languages written without spaces. Our text files have spaces anyway, to separate the words. */
const GLUED_LANGUAGES = new Set(["zh", "ja"]);

const LETTER = "[\\p{L}\\p{M}\\p{N}]";
const PIECES = new RegExp(
  `${LETTER}+(?:(?:[_~'-]+|(?<=\\p{N})[.,:](?=\\p{N}))${LETTER}+)*'?|[^\\p{L}\\p{M}\\p{N}\\s]+`,
  "gu",
);
const IS_WORD = /[\p{L}\p{N}]/u;
const IS_NUMBER = /^[\p{N}.,:]+$/u;

/** Where French has a non-breaking space: inside quotes, and before "!", "?", ";" and ":". */
const FRENCH_GAPS = /(?<=[^\s!?])(?=[!?;»]|:(?!\S))|(?<=«)(?=\S)/gu;
const typeset = (language: string, text: string) =>
  language === "fr" ? text.replace(FRENCH_GAPS, "\u00a0") : text;

/** A piece of a sentence; `entry` is missing for punctuation, digits and unknown words. */
export interface Piece {
  text: string;
  entry: Entry | undefined;
  isWord: boolean;
  removeSpace: boolean;
}

export function plainText(language: string, text: string): string {
  const plain = withoutMarks(typeset(language, text));
  return GLUED_LANGUAGES.has(language) ? plain.replace(/\s+/g, "") : plain;
}

/** Finds a word in the dictionary, even if it is capitalized at the start of a sentence. */
function lookUp(dictionary: Dictionary, text: string): Entry | undefined {
  return (
    dictionary.get(text) ??
    dictionary.get(text.charAt(0).toLowerCase() + text.slice(1)) ??
    dictionary.get(text.toLowerCase())
  );
}

/** Splits "l'ami" and "Ana's" into two words, unless the dictionary has them as one. */
function splitApostrophe(dictionary: Dictionary, language: string, text: string): string[] {
  if (lookUp(dictionary, text)) return [text];
  const cut = { fr: /(?<=^[^']+')(?=.)/u, it: /(?<=^[^']+')(?=.)/u, en: /(?='s$)/u };
  return text.split(cut[language as keyof typeof cut] ?? /$^/);
}

export function splitSentence(dictionary: Dictionary, language: string, source: string): Piece[] {
  const text = typeset(language, source);
  const isGlued = GLUED_LANGUAGES.has(language);
  return [...text.matchAll(PIECES)].flatMap((match) => {
    const end = match.index + match[0].length;
    const parts = splitApostrophe(dictionary, language, match[0]);
    return parts.map((part, index) => ({
      text: part,
      entry: lookUp(dictionary, part),
      isWord: IS_WORD.test(part) && !IS_NUMBER.test(part),
      removeSpace:
        isGlued || index < parts.length - 1 || (end < text.length && !/\s/.test(text.charAt(end))),
    }));
  });
}

/** "~open" leaves the meaning of a word open: the learner chooses among all its meanings. */
export const isOpen = ({ text }: Piece) => text.endsWith("~open");

export function toWord(piece: Piece, order: number, id: number | null, isTaught: boolean): Word {
  const { entry } = piece;
  const text = withoutMarks(piece.text);
  return {
    order,
    simplified: text,
    traditional: entry && entry.traditional !== entry.simplified ? entry.traditional : text,
    pinyin: entry?.reading ?? "",
    definitionId: id,
    featured: isTaught && id !== null && TAUGHT_PARTS_OF_SPEECH.has(entry?.partOfSpeech ?? null),
    // Names can't be looked up, but they aren't marked as ignored, because they have a reading.
    ignored: !entry && !isOpen(piece),
    removeSpace: piece.removeSpace,
  };
}

const SPOKEN_PARTICLES: Record<string, string> = { は: "わ", へ: "え", を: "お" };

/** The text to record: for Japanese, the kana, with some particles spelled as pronounced. */
export function spokenText(language: string, text: string, pieces: Piece[]): string {
  if (language !== "ja") return text;
  return pieces
    .map(({ entry, text: written }) => {
      const reading = entry?.reading || written;
      const isParticle = entry?.partOfSpeech === "particle";
      return (isParticle && SPOKEN_PARTICLES[reading]) || reading;
    })
    .join(" ");
}
