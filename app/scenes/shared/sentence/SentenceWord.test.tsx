import { render } from "@testing-library/react";
import type { WordType } from "@/database/words/WordType";
import { type SentenceDisplayOptions, SentenceWord } from "./SentenceWord";

test.each([
  ["a word is shown with its transcription, even if both are the same", "が", "が", {}, "がが"],
  ["a word is shown with its transcription", "大きい", "おおきい", {}, "大きいおおきい"],
  [
    "only the transcription of a word is shown with `hideWord`",
    "が",
    "が",
    { hideWord: true },
    "が",
  ],
  [
    "only the transcription of a word is shown with `pinyinOnly`",
    "好",
    "hǎo",
    { pinyinOnly: true },
    "hǎo",
  ],
  [
    "a word without a transcription is shown even with `pinyinOnly`",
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
