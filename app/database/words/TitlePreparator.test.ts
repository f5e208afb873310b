/*
 * Checks how words are written and joined, for Chinese scripts, transcription rounds and
 * punctuation. The first test relies on its order, because it changes the current language and a
 * setting as it goes.
 */
import { StorageFactory } from "@/core/storage/StorageFactory";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { TitlePreparator } from "./TitlePreparator";

test("Chinese words are shown in the chosen script", () => {
  const titles = new TitlePreparator();
  const word = { simplified: "学", traditional: "學", pinyin: " xué " };
  const use = (code: string) =>
    LanguageFactory.setCurrent(LanguageFactory.getByCode(code) ?? LanguageFactory.getDefault());
  use("zh-en");
  expect(titles.getWordTitle(word)).toBe("學");
  StorageFactory.getDefault().setBool("settings_display_use_traditional", false);
  expect(titles.getWordTitle(word)).toBe("学");
  expect(titles.getWordTitle(word, 2)).toBe("xué");
  // A blank transcription falls back to the traditional form, even though simplified is the chosen
  // script here.
  expect(titles.getWordTitle({ ...word, pinyin: " " }, 2)).toBe("學");
  use("ja-en");
  // The setting for simplified characters is still on, but it applies only to Chinese.
  expect(titles.getGluedSentence({ words: [word, { traditional: "。" }] }, "")).toBe("學。");
});

test.each([
  ["¿ Qué tal , Sr. Pérez ?", "¿Qué tal, Sr. Pérez?"],
  ["¡ A las 12:30 !", "¡A las 12:30!"],
  ["C' était tard .", "C'était tard."],
])("the words %j are joined to %j", (text, written) => {
  // Only words that end with an apostrophe are marked, so "C'" joins "était".
  const words = text
    .split(" ")
    .map((traditional) => ({ traditional, noSpace: Number(traditional.endsWith("'")) }));
  expect(new TitlePreparator().getWrittenSentence(words)).toBe(written);
});
