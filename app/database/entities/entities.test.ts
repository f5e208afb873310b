import { EntityType } from "@/core/shared/EntityType";
import { StorageFactory } from "@/core/storage/StorageFactory";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { DatabaseFactory } from "../DatabaseFactory";
import { fillDatabase } from "../testing/fillDatabase";
import { installDatabase } from "../testing/installDatabase";
import { EntityCreator } from "./EntityCreator";
import { EntityInformer } from "./EntityInformer";
import { TitlePreparator } from "./TitlePreparator";

beforeAll(async () => {
  await installDatabase();
  await fillDatabase({ QVContent: [{ pk: 12, content_type: "audio", title_eng: "Hola" }] });
});
afterAll(() => DatabaseFactory.forceCloseDatabase());

test.each([
  ["content-12", EntityType.AUDIO, "audio-12", "content-12"],
  ["video-12", EntityType.AUDIO, "audio-12", "content-12"],
  ["alreadyKnown-0", EntityType.ALREADY_KNOWN, "alreadyKnown-0", "alreadyKnown-0"],
  ["rfr-0", EntityType.RFR, "rfr-0", "rfr-0"],
])("the item of %s", async (tag, type, ownTag, storedTag) => {
  const entity = await EntityCreator.getByTag(tag);
  expect([entity?.type, entity?.getTag(), entity?.getTag(true)]).toEqual([type, ownTag, storedTag]);
});

test.each(["", "content-99", "content-x", "content", "-12", "song-12"])(
  "no item for %j",
  async (tag) => expect(await EntityCreator.getByTag(tag)).toBeUndefined(),
);

const record = (fields: object) => EntityCreator.getWithObject({ id: 1, title: "T", ...fields });

test.each([
  [
    "a video",
    { entityType: "content", difficulty: 3, featuredCount: 12 },
    "Intermediate 1 • 12 Words",
  ],
  ["a video that teaches nothing", { entityType: "content", difficulty: 3, featuredCount: 0 }, ""],
  ["an own set", { entityType: "deck", difficulty: 3, isOfficial: 0, wordsCount: 1 }, "1 Word"],
  [
    "an official set",
    { entityType: "flashcard", difficulty: 1, isOfficial: 1, wordsCount: 5 },
    "Beginner 1 • 5 Words",
  ],
  ["a course", { entityType: "course", difficulty: 6, itemsCount: 3 }, "Advanced 2 • 3 Items"],
  ["a playlist", { entityType: "playlist", itemsCount: 1 }, "1 Item"],
])("the line under the title of %s", (_name, fields, line) => {
  expect(EntityInformer.create(record(fields)).getLevelDescription()).toBe(line);
});

test("a course's item remembers its course", () => {
  const entity = record({ entityType: "flashcard", courseId: 4 });
  expect([entity.type, entity.parentCourseId]).toEqual([EntityType.FLASHCARD, 4]);
});

test("Chinese shows the characters that the learner chose, rounds 1 to 3 the transcription", () => {
  const titles = new TitlePreparator();
  const word = { simplified: "学", traditional: "學", pinyin: " xué " };
  const use = (code: string) =>
    LanguageFactory.setCurrent(LanguageFactory.getByCode(code) ?? LanguageFactory.getDefault());
  use("zh-en");
  expect(titles.getWordTitle(word)).toBe("學");
  StorageFactory.getDefault().setBool("settings_display_use_traditional", false);
  expect(titles.getWordTitle(word)).toBe("学");
  expect(titles.getWordTitle(word, 2)).toBe("xué");
  expect(titles.getWordTitle({ ...word, pinyin: " " }, 2)).toBe("學");
  use("ja-en");
  expect(titles.getGluedSentence({ words: [word, { traditional: "。" }] }, "")).toBe("學。");
});
