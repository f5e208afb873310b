/*
 * Checks which added words count for a channel video and when its progress is hidden. Before each
 * test, a database is installed and filled with three videos and the words that two learners
 * added. The tests then go through `ChannelVideoManagerFactory`, so the real queries run against
 * these rows.
 */
import { User } from "@/core/session/User";
import { EntityCreator } from "@/database/entities/EntityCreator";
import { fillDatabase } from "@/database/testing/fillDatabase";
import { installDatabase } from "@/database/testing/installDatabase";
import { ChannelVideoManagerFactory } from "./ChannelVideoManagerFactory";

const LEARNER = 7;
/**
 * `change` is spread last, so it overrides the defaults, which describe a visible word that isn't
 * known yet.
 */
const word = (definition: number, content: number, change = {}) => ({
  user: LEARNER,
  content,
  definition,
  adddate: 1,
  isvisible: 1,
  isalreadyknown: 0,
  ...change,
});
const content = (pk: number, featured_words: number) => ({
  pk,
  featured_words,
  content_type: "video",
  title_eng: `Video ${pk}`,
});
const definition = (pk: number, has_examples: number) => ({ pk, use_examples: 1, has_examples });

beforeEach(async () => {
  await installDatabase();
  // Videos 1 and 2 teach no words; video 3 teaches 12. Each word row fails for one reason: word 10
  // is known, word 12 is invisible in video 2 and belongs to learner 8 in video 1, and word 11 has
  // no examples.
  await fillDatabase({
    QVContent: [content(1, 0), content(2, 0), content(3, 12)],
    QVDefinition: [definition(10, 1), definition(11, 0), definition(12, 1)],
    QVVocab: [
      word(10, 2, { isalreadyknown: 1 }),
      word(12, 2, { isvisible: 0 }),
      word(11, 1),
      { ...word(12, 1), user: 8 },
    ],
  });
});
afterEach(() => User.unsetCurrent());

/**
 * Leaving out `isChannelOnly` passes undefined, so the default of `getVocabManager`, true,
 * applies.
 */
const managerOf = async (tag: string, isChannelOnly?: boolean) =>
  new ChannelVideoManagerFactory(LEARNER).getVocabManager(
    await EntityCreator.getByTag(tag),
    isChannelOnly,
  );

test("the added words of a channel video are only loaded if they have examples and aren't known yet", async () => {
  expect(await (await managerOf("video-1"))?.isAnyFeaturedDefinitionExists()).toBe(false);
  expect(await (await managerOf("video-2"))?.isAnyFeaturedDefinitionExists()).toBe(false);
  await fillDatabase({ QVVocab: [word(10, 1)] });
  const manager = await managerOf("video-1");
  expect((await manager?.loadFeaturedDefinitions())?.map(({ id }) => id)).toEqual([10]);

  await manager?.removeDefinitionFromContent(10, 1);
  expect(await (await managerOf("video-1"))?.isAnyFeaturedDefinitionExists()).toBe(false);
});

test("a video that teaches words has a list of added words only if `isChannelOnly` is false", async () => {
  expect(await managerOf("video-3")).toBeUndefined();
  expect(await managerOf("video-3", false)).toBeDefined();
  expect(await managerOf("flashcard-1", false)).toBeUndefined();
});

test("the progress of a video that teaches no words is hidden until the learner adds a word", async () => {
  // A function, because the manager writes `isHidden` into the entries themselves. A shared object
  // would carry the flag of one video over to the others.
  const entry = () => ({ learned: 50, strength: 50 });
  const progress = { "content-1": entry(), "content-2": entry(), "content-3": entry() };
  const manager = new ChannelVideoManagerFactory(LEARNER).getProgressManager();
  // Video 1 counts word 11 although it has no examples, since the count only checks learner,
  // visibility and known state. Video 3 isn't in the query result, so its entry gets no
  // `isHidden`.
  expect(await manager.getUpdatedTotalProgressDataWithChannelProgress(progress)).toEqual({
    "content-1": { ...entry(), isHidden: false },
    "content-2": { ...entry(), isHidden: true },
    "content-3": entry(),
  });
});
