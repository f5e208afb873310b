/*
 * Checks `InBetweenController` and its tab helpers against a test database that is installed
 * afresh for each test. Syncing is replaced by a stub, and so is the download of captions where a
 * test would reach it. The tests cover which tabs an item has, how deleting a word changes both
 * the list and the stored row, how the vocabulary grows in steps, and what a failed download
 * leaves usable.
 */
import { User } from "@/core/session/User";
import { UserRole } from "@/core/session/UserRole";
import { SystemFlashcardsStore } from "@/core/stores/SystemFlashcardsStore";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import type { Entity } from "@/database/entities/Entity";
import { EntityCreator } from "@/database/entities/EntityCreator";
import { fillDatabase } from "@/database/testing/fillDatabase";
import { installDatabase } from "@/database/testing/installDatabase";
import { EntityLoader } from "@/player/captions/EntityLoader";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { InBetweenController, isTabEditable, TAB, tabsOf } from "./InBetweenController";

const LEARNER = 7;
const WORD = 10;
const { VOCAB, ADDED_VOCAB, DIALOGUE } = TAB;

/**
 * With `arecaptdownl` at 0 the captions count as missing, so loading any tab of the video first
 * tries to download them.
 */
const content = (pk: number, featured_words: number) => ({
  pk,
  featured_words,
  content_type: "video",
  arecaptdownl: 0,
});
const definition = { pk: WORD, use_examples: 1, has_examples: 1 };
const word = { user: LEARNER, definition: WORD, adddate: 1 };

beforeEach(async () => {
  await installDatabase();
  await fillDatabase({
    QVContent: [content(1, 3), content(2, 0)],
    QVDefinition: [definition],
    QVFlashcard: [
      { pk: 5, name: "Official", is_official: 1, words_count: 1 },
      { pk: 6, name: "Own", is_official: 0, words_count: 1 },
    ],
    QVFlashcardWord: [5, 6].map((flashcard) => ({ flashcard, definition: WORD })),
    QVOfflineList: [],
  });
  // Keeps the changes made by the tests from starting a real sync.
  vi.spyOn(SynchronizeManager.getInstance(), "syncUnit").mockResolvedValue();
  User.setCurrent(new User(LEARNER, "Ana", "ana@example.com", 1, new UserRole("student")));
});
afterEach(() => {
  User.unsetCurrent();
  vi.restoreAllMocks();
});

/**
 * The cast hides a missing item, so the tag must match a row filled in above or one of the
 * built-in lists.
 */
const entityOf = async (tag: string) => (await EntityCreator.getByTag(tag)) as Entity;

test.each<[name: string, tag: string, tabs: TAB[], editable: TAB[]]>([
  [
    "only the added words of a video can be edited",
    "video-1",
    [VOCAB, ADDED_VOCAB, DIALOGUE],
    [ADDED_VOCAB],
  ],
  [
    "the added words of a video that teaches no words can be edited",
    "video-2",
    [ADDED_VOCAB, DIALOGUE],
    [ADDED_VOCAB],
  ],
  ["the words of an official flashcard set can't be edited", "flashcard-5", [VOCAB], []],
  ["the words of the learner's own flashcard set can be edited", "flashcard-6", [VOCAB], [VOCAB]],
  ["the vocabulary can be edited", "vocab-0", [VOCAB], [VOCAB]],
  ["the list of known words can be edited", "alreadyknown-0", [VOCAB], [VOCAB]],
  [
    "the words due for review can be edited, but not their dialogue",
    "rfr-0",
    [VOCAB, DIALOGUE],
    [VOCAB],
  ],
])("%s", async (_name, tag, tabs, editable) => {
  const entity = await entityOf(tag);
  expect(tabsOf(entity)).toEqual(tabs);
  // Filters the expected tabs, so the editable ones have to be listed in the same order.
  expect(tabs.filter((tab) => isTabEditable(entity, tab))).toEqual(editable);
});

// `before` overrides columns of the vocabulary row, and `after` is what must remain of it.
// Removing a known word clears that mark but leaves the word visible, and removing a word from a
// flashcard set leaves the vocabulary row as it was.
test.each<
  [
    name: string,
    tag: string,
    before: object,
    tab: TAB,
    after: { isvisible: number; isalreadyknown: number },
  ]
>([
  ["the vocabulary", "vocab-0", {}, VOCAB, { isvisible: 0, isalreadyknown: 0 }],
  [
    "the list of known words",
    "alreadyknown-0",
    { isalreadyknown: 1 },
    VOCAB,
    { isvisible: 1, isalreadyknown: 0 },
  ],
  [
    "the added words of a video",
    "video-1",
    { content: 1 },
    ADDED_VOCAB,
    { isvisible: 0, isalreadyknown: 0 },
  ],
  [
    "the learner's own flashcard set",
    "flashcard-6",
    {},
    VOCAB,
    { isvisible: 1, isalreadyknown: 0 },
  ],
])("a word deleted from %s disappears from the list", async (_name, tag, before, tab, after) => {
  // Neither expected count is 5, so the check at the end can't pass on an outdated value.
  SystemFlashcardsStore.getState().setData({ vocabCount: 5 });
  await fillDatabase({ QVVocab: [{ ...word, isvisible: 1, isalreadyknown: 0, ...before }] });
  vi.spyOn(EntityLoader.prototype, "loadContentCaptions").mockResolvedValue([]);
  const controller = new InBetweenController(await entityOf(tag), () => {});
  // This load also caches a VOCAB list, so the next one would still show the word if deleting
  // didn't drop the cache.
  expect((await controller.load(tab)).rows.map(({ id }) => id)).toEqual([WORD]);
  await controller.deleteDefinitionFromEntity(WORD);
  expect((await controller.load(tab)).rows).toEqual([]);
  // A new controller has an empty cache, which proves that the word is gone from the database too.
  const again = new InBetweenController(await entityOf(tag), () => {});
  expect((await again.load(tab)).rows).toEqual([]);
  const columns = "isvisible, isalreadyknown";
  expect(await CurrentDatabase.getRow(`SELECT ${columns} FROM QVVocab`)).toEqual(after);
  const { isvisible } = after;
  // There is one vocabulary row, so the count equals its `isvisible`. For added words the refresh
  // runs in the background, hence the waiting.
  await vi.waitFor(() => expect(SystemFlashcardsStore.getState().data.vocabCount).toBe(isvisible));
});

test("a long vocabulary is loaded in steps as the learner scrolls", async () => {
  // The ids run from 1000 to 1249. Their negative dates make 1000 the newest, and the list is
  // expected to start with it.
  const ids = Array.from({ length: 250 }, (_, index) => index + 1000);
  await fillDatabase({
    QVDefinition: ids.map((pk) => ({ ...definition, pk })),
    QVVocab: ids.map((id) => ({
      ...word,
      definition: id,
      adddate: -id,
      isvisible: 1,
      isalreadyknown: 0,
    })),
  });
  const controller = new InBetweenController(await entityOf("vocab-0"), () => {});
  const first = await controller.load(VOCAB);
  expect(first.rows.map(({ id }) => id)).toEqual(ids.slice(0, 100));
  // 100 rows fill the limit of 100, so the limit doubles to 200 and the cached list is dropped.
  expect(controller.showMore(first)).toBe(true);
  // The same list now has 100 rows against a limit of 200, so scrolling events that repeat don't
  // double it again.
  expect(controller.showMore(first)).toBe(false);
  await controller.deleteDefinitionFromEntity(1000);
  const second = await controller.load(VOCAB);
  // Without 1000 there are 249 words left, of which the first 200 are 1001 to 1200.
  expect(second.rows.map(({ id }) => id)).toEqual(ids.slice(1, 201));
  expect(controller.showMore(second)).toBe(true);
  const all = await controller.load(VOCAB);
  expect(all.rows).toHaveLength(249);
  // The limit is now 400, and 249 rows don't reach it, so there is nothing more to load.
  expect(controller.showMore(all)).toBe(false);
});

test("an item shows an error if its captions can't be downloaded", async () => {
  const download = vi.spyOn(EntityLoader.prototype, "loadContentCaptions");
  download.mockRejectedValueOnce("Incorrect captions data format.");
  const controller = new InBetweenController(await entityOf("video-1"), () => {});
  // Both loads start before the download has failed, so they must share one download and both
  // report its message.
  const lists = await Promise.all([controller.load(DIALOGUE), controller.load(VOCAB)]);
  expect(download).toHaveBeenCalledTimes(1);
  expect(lists.map(({ failure }) => failure)).toEqual(
    lists.map(() => "Incorrect captions data format."),
  );

  // Stands in for a successful download by writing a caption to the database. The returned array
  // isn't used, as the controller reads the rows itself.
  download.mockImplementationOnce(async () => {
    const caption = { content: 1, starttime: 1, stoptime: 2, arewordsdownl: 1 };
    await fillDatabase({ QVCaption: [{ pk: 20, ...caption }] });
    return [];
  });
  // The failed download was forgotten and its list not cached, so this load tries again and finds
  // the caption.
  const list = await controller.load(DIALOGUE);
  expect(list.failure).toBeUndefined();
  expect(list.rows.map(({ id }) => id)).toEqual([20]);
});

test("a deleted word disappears from the list even if the captions can't be downloaded", async () => {
  await fillDatabase({ QVVocab: [{ ...word, content: 1, isvisible: 1, isalreadyknown: 0 }] });
  // Each attempt fails here, not just the first, so both loads below work from the rows on the
  // device.
  vi.spyOn(EntityLoader.prototype, "loadContentCaptions").mockRejectedValue("Offline");
  const controller = new InBetweenController(await entityOf("video-1"), () => {});
  expect((await controller.load(ADDED_VOCAB)).rows.map(({ id }) => id)).toEqual([WORD]);
  await controller.deleteDefinitionFromEntity(WORD);
  expect((await controller.load(ADDED_VOCAB)).rows).toEqual([]);
});
