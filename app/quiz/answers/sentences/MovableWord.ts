import { StringHelper } from "@/core/helpers/StringHelper";
import { TitlePreparator } from "@/database/words/TitlePreparator";
import type { WordType } from "@/database/words/WordType";

/** A block of a sentence that is put together again. */
export interface MovableWord {
  /** With the punctuation around it, in the form that the round asks for. */
  title: string;
  /** What is said. */
  audioTitle: string;
}

/** In the sentence's order. Punctuation is no block of its own. */
export function prepareMovableWords(words: readonly WordType[], round: number): MovableWord[] {
  const titles = new TitlePreparator();
  const blocks: MovableWord[] = [];
  let opening = "";
  for (const [index, word] of words.entries()) {
    const last = blocks.at(-1);
    if (!titles.isWordIgnored(word)) {
      const title = opening + titles.getWordTitle(word, round);
      blocks.push({ title, audioTitle: titles.getWordTitle(word) });
      opening = "";
    } else {
      const mark = word.traditional ?? "";
      const before = words[index - 1];
      if (!last || !before || titles.isOpening(word, before)) opening += mark;
      else last.title += (titles.isNextClose(before, word) ? "" : " ") + mark;
    }
  }
  return blocks;
}

const clean = (title: string) =>
  StringHelper.removeExtraWhitespaces(
    title.toLowerCase().replace(StringHelper.getPunctuationsRegex(), ""),
  );

/**
 * Whether each placed title stands where it belongs. Words that differ only in their punctuation may
 * change places if the whole sentence is right then.
 */
export function judgePlacedWords(
  placed: readonly string[],
  correct: readonly MovableWord[],
): boolean[] {
  const isRight =
    placed.length === correct.length &&
    correct.every(({ title }, place) => clean(title) === clean(placed[place] ?? ""));
  return placed.map(
    (title, place) => isRight || title.toLowerCase() === correct[place]?.title.toLowerCase(),
  );
}
