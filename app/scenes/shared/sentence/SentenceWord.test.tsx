import { render } from "@testing-library/react";
import type { WordType } from "@/database/words/WordType";
import { type SentenceDisplayOptions, SentenceWord } from "./SentenceWord";

test.each([
  ["a word is shown with its transcription, even if both are the same", "が", "が", {}, "がが"],
  ["a word is shown with its transcription", "大きい", "おおきい", {}, "大きいおおきい"],
  ["with `hideWord`, only the transcription is shown", "が", "が", { hideWord: true }, "が"],
  ["with `pinyinOnly`, only the transcription is shown", "好", "hǎo", { pinyinOnly: true }, "hǎo"],
  [
    "with `pinyinOnly`, a word without a transcription is still shown",
    "OK",
    "",
    { pinyinOnly: true },
    "OK",
  ],
] as const)("%s", (_what, traditional, pinyin, options, shown) => {
  const displayOptions: SentenceDisplayOptions = options;
  const word = { traditional, pinyin } as WordType;
  const { container } = render(
    <SentenceWord word={word} displayOptions={displayOptions} isWithTranscription />,
  );
  expect(container.textContent).toBe(shown);
});
