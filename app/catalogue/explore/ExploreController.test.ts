/*
 * Checks the sections of the Explore page against the full lists that `loadSection` returns for
 * the same choices. The tests share one database, which is set up once together with the followed
 * topic, and they only read from it. Comparing the two ways of loading matters because
 * `loadAllSections` takes topics and formats from `Catalogue`, while `loadSection` runs a separate
 * query for each list.
 */
import { GenresLoader } from "@/auth/genres/GenresLoader";
import { ContentFilterProgress, ContentFilterSorting } from "@/core/shared/contentFilters";
import { ExploreSectionDataType } from "@/core/shared/ExploreSectionDataType";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import type { Entity } from "@/database/entities/Entity";
import { fillDatabase } from "@/database/testing/fillDatabase";
import { installDatabase } from "@/database/testing/installDatabase";
import { type ExploreChoices, ExploreController } from "./ExploreController";

/**
 * With an empty `difficulty`, the controller limits the newest items to `level`. Tests override
 * single fields of this object.
 */
const CHOICES: ExploreChoices = {
  difficulty: [],
  progress: ContentFilterProgress.ALL,
  sorting: ContentFilterSorting.RECOMMENDED,
  level: 1,
};

const tagsOf = (entities: readonly Entity[]) => entities.map((entity) => entity.getTag());

beforeAll(async () => {
  await installDatabase();
  await fillDatabase({
    QVProgress: [
      { pk: 1, content: 1, learned: 100, strength: 100 },
      { pk: 2, content: 2, learned: 100, strength: 20 },
      { pk: 3, content: 101, learned: 30, strength: 30 },
      { pk: 4, flashcard: 1001, learned: 100, strength: 100 },
    ],
  });
  // Without a topic, audio is listed by format.
  await CurrentDatabase.execute("DELETE FROM QVContentTopic WHERE content_id > 100");
  await GenresLoader.getInstance().init();
  // Following the second topic instead of the first makes the order test meaningful: its section
  // can't come first among the topics just because of its position in `allTopics`.
  const [, second] = GenresLoader.getInstance().allTopics;
  GenresLoader.setSubscribedIDs("topic", second ? [second.id] : []);
});
afterAll(() => DatabaseFactory.forceCloseDatabase());

const FILTERS: [what: string, choices: Partial<ExploreChoices>][] = [
  ["no filters", {}],
  ["learner at level 4", { level: 4 }],
  ["two levels, sorted by title", { difficulty: [2, 3], sorting: ContentFilterSorting.TITLE }],
  [
    "items to learn, sorted by length",
    { progress: ContentFilterProgress.LEARN, sorting: ContentFilterSorting.LENGTH },
  ],
  [
    "completed items, sorted by date",
    { progress: ContentFilterProgress.COMPLETED, sorting: ContentFilterSorting.UPLOAD },
  ],
];

test.each(FILTERS)(
  "on the Explore page, only the complete lists at the end repeat earlier items (%s)",
  async (_what, choices) => {
    const controller = new ExploreController({ ...CHOICES, ...choices });
    const sections = await controller.loadAllSections();
    const shown = new Set<string>();
    for (const { type, value, entities, key } of sections) {
      const whole = tagsOf(await controller.loadSection(type, value));
      // The lists at the end have no `value` and use their type as key. The newest section has no
      // `value` either, but its key is "recent", so it takes the other branch, where `shown` is
      // still empty and the whole list is expected.
      const isLast = value === undefined && key === type;
      expect(tagsOf(entities)).toEqual(isLast ? whole : whole.filter((tag) => !shown.has(tag)));
      for (const tag of tagsOf(entities)) shown.add(tag);
    }
  },
);

test.each(FILTERS)(
  "the item count of each section matches its full list (%s)",
  async (_what, choices) => {
    const controller = new ExploreController({ ...CHOICES, ...choices });
    // The key stands on both sides of the comparison so that a failure names the section.
    for (const { type, value, itemsCount, key } of await controller.loadAllSections())
      expect([key, itemsCount]).toEqual([key, (await controller.loadSection(type, value)).length]);
  },
);

test("the first section isn't loaded again with the other sections", async () => {
  const controller = new ExploreController(CHOICES);
  const first = await controller.loadFirstSection();
  const [again] = await controller.loadAllSections(first);
  // `toBe` compares identity. The section passed in keeps its entity objects, because `takeNew`
  // filters without copying, so a separately loaded entity would fail here even with equal
  // content.
  expect(again?.entities[0]).toBe(first.entities[0]);
});

test("followed topics come right after the newest items", async () => {
  const [, followed] = GenresLoader.getInstance().allTopics;
  const sections = await new ExploreController(CHOICES).loadAllSections();
  const { LAST, SUBSCRIBED_TOPIC, VIDEO, AUDIO, FLASHCARDS } = ExploreSectionDataType;
  expect(sections.slice(0, 2).map(({ type }) => type)).toEqual([LAST, SUBSCRIBED_TOPIC]);
  expect(sections.slice(-3).map(({ type }) => type)).toEqual([VIDEO, AUDIO, FLASHCARDS]);
  const [, topic] = sections;
  expect(topic).toMatchObject({ title: followed?.name, value: followed?.id });
  // The count is taken before items from earlier sections are removed, so it is larger as soon as
  // one of the newest items belongs to this topic.
  expect(topic?.itemsCount).toBeGreaterThan(topic?.entities.length ?? 0);
});

test("the list of videos begins with the learner's level", async () => {
  const controller = new ExploreController({ ...CHOICES, difficulty: [1, 2, 3, 4], level: 3 });
  const levelsOf = async (type: ExploreSectionDataType) =>
    (await controller.loadSection(type)).map((entity) => entity.getDifficulty());
  // Keeps a level where it differs from the one before, so [3, 3, 4, 2, 2] becomes [3, 4, 2]. A
  // level that came back later would appear twice and fail the test.
  const distinct = (levels: unknown[]) => levels.filter((level, at) => level !== levels[at - 1]);
  expect(distinct(await levelsOf(ExploreSectionDataType.VIDEO))).toEqual([3, 4, 2, 1]);
  // Choosing levels leaves the controller's own `level` undefined, so the newest items aren't
  // limited to level 3.
  expect(new Set(await levelsOf(ExploreSectionDataType.LAST)).size).toBeGreaterThan(1);
});
