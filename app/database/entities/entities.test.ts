/*
 * Checks how items are found by tag, how they are built from plain records, and which line is
 * shown below their titles. The tag tests read one recording from a real test database, while the
 * later tests pass records straight to `EntityCreator` and need no rows.
 */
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

// The columns are the name, the requested tag, the tag from `getTag()`, the tag from
// `getTag(true)` and the type. The row's `content_type` decides between video and audio, so
// "video-12" becomes "audio-12".
test.each([
  ["content-12 finds item 12", "content-12", "audio-12", "content-12", EntityType.AUDIO],
  [
    "video-12 finds item 12 even though it is an audio recording",
    "video-12",
    "audio-12",
    "content-12",
    EntityType.AUDIO,
  ],
  [
    "alreadyKnown-0 finds the list of known words",
    "alreadyKnown-0",
    "alreadyKnown-0",
    "alreadyKnown-0",
    EntityType.ALREADY_KNOWN,
  ],
  ["rfr-0 finds the list of everything due for review", "rfr-0", "rfr-0", "rfr-0", EntityType.RFR],
])("the tag %s", async (_name, tag, ownTag, storedTag, type) => {
  const entity = await EntityCreator.getByTag(tag);
  expect([entity?.type, entity?.getTag(), entity?.getTag(true)]).toEqual([type, ownTag, storedTag]);
});

// 99 has no row, "x" is no number, "content" has no ID, "-12" has an empty kind and "song" is an
// unknown kind.
test.each(["", "content-99", "content-x", "content", "-12", "song-12"])(
  "no item is found for the tag %j",
  async (tag) => expect(await EntityCreator.getByTag(tag)).toBeUndefined(),
);

const record = (fields: object) => EntityCreator.getWithObject({ id: 1, title: "T", ...fields });

// Difficulty 3 gives "Intermediate 1", but the learner's own set (`isOfficial` 0) shows only its
// word count. A count of 1 takes the singular.
test.each([
  [
    "a video",
    "Intermediate 1 • 12 Words",
    { entityType: "content", difficulty: 3, featuredCount: 12 },
  ],
  ["a video that teaches no words", "", { entityType: "content", difficulty: 3, featuredCount: 0 }],
  [
    "the learner's own flashcard set",
    "1 Word",
    { entityType: "deck", difficulty: 3, isOfficial: 0, wordsCount: 1 },
  ],
  [
    "an official flashcard set",
    "Beginner 1 • 5 Words",
    { entityType: "flashcard", difficulty: 1, isOfficial: 1, wordsCount: 5 },
  ],
  ["a course", "Advanced 2 • 3 Items", { entityType: "course", difficulty: 6, itemsCount: 3 }],
  ["a playlist", "1 Item", { entityType: "playlist", itemsCount: 1 }],
])("the line below the title of %s is %j", (_name, line, fields) => {
  expect(EntityInformer.create(record(fields)).getLevelDescription()).toBe(line);
});

test("an item of a course contains the ID of the course", () => {
  const entity = record({ entityType: "flashcard", courseId: 4 });
  expect([entity.type, entity.parentCourseId]).toEqual([EntityType.FLASHCARD, 4]);
});
