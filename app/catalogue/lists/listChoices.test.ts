/*
 * Loads lists from an installed test database and compares the IDs of the results, so that the
 * choices and the SQL beneath them are checked together. All tests share one database, filled once
 * with five videos and audio items and two flashcard sets. The first tests apply choices to a
 * plain list. The last one adds the learner's own rows and loads lists that bring their own order,
 * so it relies on the items from the setup.
 */
import {
  ContentFilterProgress,
  ContentFilterSorting,
  ContentFilterType,
} from "@/core/shared/contentFilters";
import { ExploreSectionDataType } from "@/core/shared/ExploreSectionDataType";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { fillDatabase } from "@/database/testing/fillDatabase";
import { installDatabase } from "@/database/testing/installDatabase";
import { MY_CONTENT_LISTS } from "../myContent/myContentLists";
import { contentRows, flashcardRows } from "./entityRows";
import {
  filteredByLevels,
  filteredByProgress,
  filteredByType,
  sortedBy,
  sortedFromLevel,
} from "./listChoices";
import { loadEntities } from "./loadEntities";
import { SQLEntityList } from "./SQLEntityList";

/**
 * Level and length rise with `pk` while the publishing date falls: item 5 has level 5, length 50
 * and date 95. The expected orders can therefore be read from the IDs.
 */
const video = (pk: number, title_eng: string, more = {}) => ({
  pk,
  title_eng,
  content_type: "video",
  difficulty: pk,
  durationsec: pk * 10,
  public: 100 - pk,
  VIEWS_COUNT: 0,
  ...more,
});

beforeAll(async () => {
  await installDatabase();
  // Item 5 has empty strings as progress, which must count as 0. Set 6 has two progress rows and
  // set 7 has none, which would show if a set were repeated or lost.
  await fillDatabase({
    QVContent: [
      video(1, "10 dogs", { VIEWS_COUNT: 7 }),
      video(2, "Cats"),
      video(3, "2 birds"),
      video(4, '"Ants"', { content_type: "audio" }),
      video(5, "0 fish"),
    ],
    QVFlashcard: [
      { pk: 6, name: "Own", is_official: 0, date_publish: 900 },
      { pk: 7, name: "Official", is_official: 1, date_publish: 50, difficulty: 3 },
    ],
    QVProgress: [
      { pk: 1, content: 1, learned: 10, strength: 0 },
      { pk: 2, content: 2, learned: 100, strength: 50 },
      { pk: 3, content: 3, learned: 100, strength: 100 },
      { pk: 4, content: 4, learned: 100, strength: 20 },
      { pk: 5, content: 5, learned: "", strength: "" },
      { pk: 6, flashcard: 6, learned: 99, strength: 0 },
      { pk: 7, flashcard: 6, learned: 99, strength: 0 },
    ],
  });
});
afterAll(() => DatabaseFactory.forceCloseDatabase());

const idsOf = async (...[list, choices]: Parameters<typeof loadEntities>) =>
  (await loadEntities(list, choices)).map((entity) => entity.getId());

// By title, items 3 and 1 lead with the numbers 2 and 10. The 0 of item 5 counts as no number, so
// it is sorted as text with the other two. From level 3, levels 3 to 5 keep their values while 2
// and 1 become 98 and 99, which puts them last.
test.each([
  ["sorted by title, with numbers first", sortedBy(ContentFilterSorting.TITLE), [3, 1, 5, 4, 2]],
  ["sorted by date, with the oldest first", sortedBy(ContentFilterSorting.UPLOAD), [5, 4, 3, 2, 1]],
  [
    "sorted by length, with the longest first",
    sortedBy(ContentFilterSorting.LENGTH),
    [5, 4, 3, 2, 1],
  ],
  [
    "sorted by level: first the learner's own, then higher ones, then lower ones",
    sortedFromLevel(3),
    [3, 4, 5, 2, 1],
  ],
  ["limited to two levels", filteredByLevels([2, 5]), [2, 5]],
  ["limited to items to learn", filteredByProgress(ContentFilterProgress.LEARN), [1, 5]],
  [
    "limited to items to review, with the weakest first",
    filteredByProgress(ContentFilterProgress.REVIEW),
    [4, 2],
  ],
  ["limited to completed items", filteredByProgress(ContentFilterProgress.COMPLETED), [3]],
  ["limited to audio", filteredByType(ContentFilterType.AUDIO), [4]],
])("a list of videos and audio can be %s", async (_, choice, expected) => {
  // Each case needs a new list, because `loadEntities` injects the choices into the list it is
  // given.
  expect(await idsOf(new SQLEntityList([contentRows()]), [choice])).toEqual(expected);
});

test("a list of flashcard sets to learn contains each set once, however it is sorted", async () => {
  for (const sorting of Object.values(ContentFilterSorting)) {
    const choices = [filteredByProgress(ContentFilterProgress.LEARN), sortedBy(sorting)];
    const ids = await idsOf(new SQLEntityList([flashcardRows()]), choices);
    // The order differs between sortings, so only the IDs themselves are compared.
    expect(ids.sort()).toEqual([6, 7]);
  }
});

test("the learner's own lists start with the newest item", async () => {
  await fillDatabase({
    QVLearning: [
      { pk: 1, adddate: 500, isfavorite: 0 },
      { pk: 2, adddate: 800, isfavorite: 1 },
    ],
    QVUserFlashcard: [
      { pk: 6, date_subscribe: 5, is_subscribed: 1, is_favorite: 0 },
      { pk: 7, date_subscribe: 9, is_subscribed: 1, is_favorite: 1 },
    ],
    QVDownloaded: [
      { pk: 1, obj_id: 4, type: "content", downloadedstatus: 1, datedownload: 1 },
      { pk: 2, obj_id: 4, type: "audio", downloadedstatus: 1, datedownload: 2 },
      { pk: 3, obj_id: 7, type: "flashcard", downloadedstatus: 1, datedownload: 3 },
      { pk: 4, obj_id: 1, type: "video", downloadedstatus: 0, datedownload: 4 },
    ],
  });
  const { RECENT, FAVORITES, MY_FLASHCARDS, DOWNLOADED } = ExploreSectionDataType;
  // Set 6 comes first with its publishing date 900, ahead of 800 and 500.
  expect(await idsOf(MY_CONTENT_LISTS[RECENT]())).toEqual([6, 2, 1]);
  expect(await idsOf(MY_CONTENT_LISTS[FAVORITES]())).toEqual([2, 7]);
  expect(await idsOf(MY_CONTENT_LISTS[MY_FLASHCARDS]())).toEqual([6]);
  // Item 4 has two download rows but appears once, because the query groups by ID. Item 1 is left
  // out by its status 0.
  expect(await idsOf(MY_CONTENT_LISTS[DOWNLOADED]())).toEqual([7, 4]);
});
