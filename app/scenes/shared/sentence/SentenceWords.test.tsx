import { render } from "@testing-library/react";
import type { WordType } from "@/database/words/WordType";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { SentenceWords } from "./SentenceWords";

/**
 * Splits a text into words. A `|` separates words that are written without a space between them.
 */
function wordsOf(text: string): WordType[] {
  const words = text.split(/(?<=[ |])/).map((piece, wordId): Partial<WordType> => {
    return {
      wordId: String(wordId),
      traditional: piece.replace(/[ |]/, ""),
      noSpace: piece.endsWith("|") ? 1 : 0,
    };
  });
  return words as WordType[];
}

test.each([
  ["fr-en", "Il n'|a aucun goût|.", ["Il", "n'a", "aucun", "goût."]],
  ["en-es", "Can I try|? “|This painting|.|”", ["Can", "I", "try?", "“This", "painting.”"]],
  ["ja-en", "猫|です|。|犬|です|。", ["猫", "です。", "犬", "です。"]],
  ["zh-en", "吗|？|“|好|。|”", ["吗？", "“好。”"]],
])(
  "a line never breaks between a word and its punctuation in the language pair %s",
  (pair, text, parts) => {
    LanguageFactory.setCurrent(LanguageFactory.getByCode(pair) ?? LanguageFactory.getDefault());
    const { container } = render(<SentenceWords words={wordsOf(text)} />);
    expect([...container.children].map(({ textContent }) => textContent)).toEqual(parts);
  },
);
