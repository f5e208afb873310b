import { render } from "@testing-library/react";
import type { WordType } from "@/database/words/WordType";
import { type SentenceDisplayOptions, SentenceWord } from "./SentenceWord";

test.each([
  ["が", "が", {}, "がが"],
  ["大きい", "おおきい", {}, "大きいおおきい"],
  ["が", "が", { hideWord: true }, "が"],
  ["好", "hǎo", { pinyinOnly: true }, "hǎo"],
  ["OK", "", { pinyinOnly: true }, "OK"],
] as const)("%s (%s) with options %o is shown as %s", (traditional, pinyin, options, shown) => {
  const displayOptions: SentenceDisplayOptions = options;
  const word = { traditional, pinyin } as WordType;
  const { container } = render(
    <SentenceWord word={word} displayOptions={displayOptions} isWithTranscription />,
  );
  expect(container.textContent).toBe(shown);
});
