import { EntityType } from "@/core/shared/EntityType";
import { DatabaseFactory } from "../DatabaseFactory";
import { fillDatabase } from "../testing/fillDatabase";
import { installDatabase } from "../testing/installDatabase";
import { EntityCreator } from "./EntityCreator";
import { EntityInformer } from "./EntityInformer";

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
])("the tag %s leads to the right item", async (tag, type, ownTag, storedTag) => {
  const entity = await EntityCreator.getByTag(tag);
  expect([entity?.type, entity?.getTag(), entity?.getTag(true)]).toEqual([type, ownTag, storedTag]);
});

test.each(["", "content-99", "content-x", "content", "-12", "song-12"])(
  "no item is found for the tag %j",
  async (tag) => expect(await EntityCreator.getByTag(tag)).toBeUndefined(),
);

const record = (fields: object) => EntityCreator.getWithObject({ id: 1, title: "T", ...fields });

test.each([
  [
    "a video",
    { entityType: "content", difficulty: 3, featuredCount: 12 },
    "Intermediate 1 • 12 Words",
  ],
  ["a video that teaches no words", { entityType: "content", difficulty: 3, featuredCount: 0 }, ""],
  [
    "the learner's own set",
    { entityType: "deck", difficulty: 3, isOfficial: 0, wordsCount: 1 },
    "1 Word",
  ],
  [
    "an official set",
    { entityType: "flashcard", difficulty: 1, isOfficial: 1, wordsCount: 5 },
    "Beginner 1 • 5 Words",
  ],
  ["a course", { entityType: "course", difficulty: 6, itemsCount: 3 }, "Advanced 2 • 3 Items"],
  ["a playlist", { entityType: "playlist", itemsCount: 1 }, "1 Item"],
])("%s has the right line below its title", (_name, fields, line) => {
  expect(EntityInformer.create(record(fields)).getLevelDescription()).toBe(line);
});

test("an item in a course also contains the ID of its course", () => {
  const entity = record({ entityType: "flashcard", courseId: 4 });
  expect([entity.type, entity.parentCourseId]).toEqual([EntityType.FLASHCARD, 4]);
});
