import { StringHelper } from "@/core/helpers/StringHelper";
import { TitlePreparator } from "@/database/words/TitlePreparator";
import type { WordType } from "@/database/words/WordType";

/** One of the blocks from which the learner puts a sentence together. */
export interface MovableWord {
  /**
   * The word with its punctuation: the transcription or the written form, depending on the round.
   */
  title: string;
  /** The text to read aloud. */
  audioTitle: string;
}

/** Returns the blocks in the right order. Punctuation is attached to the words. */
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
 * Returns for each placed block whether it is in the right place. If the whole sentence only
 * differs in punctuation and capitals, every block counts as right.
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
