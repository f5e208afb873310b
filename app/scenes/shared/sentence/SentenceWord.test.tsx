import { render } from "@testing-library/react";
import type { WordType } from "@/database/words/WordType";
import { SentenceStyles } from "./SentenceStyles";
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

test.each(["S_0", "M_390", "L_744", "XXL_1024"] as const)(
  "the touch area of a word never reaches into the next line (%s)",
  (breakpoint) => {
    for (const shrinkage of [0, 0.5, 1]) {
      const styles = SentenceStyles({ themeName: "light", breakpoint, shrinkage });
      const gap = Number(styles.wordContainer.marginBottom);
      expect(Number(styles.touchArea.bottom)).toBeLessThanOrEqual(gap);
      expect(Number(styles.touchArea.top)).toBeLessThanOrEqual(gap);
    }
  },
);
