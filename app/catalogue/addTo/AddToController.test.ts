/*
 * Tests how a video, flashcard or word is put into lists and taken out again through
 * AddToController. The lists come from playlistsFor or wordListsFor, and a tap toggles whether a
 * list holds the item. Tests compare the lists as loaded with the rows of QVOfflineList, where
 * changes are recorded in order.
 */
import { User } from "@/core/session/User";
import { VocabAddedStore } from "@/core/stores/VocabAddedStore";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { fillDatabase } from "@/database/testing/fillDatabase";
import { installDatabase } from "@/database/testing/installDatabase";
import { VocabFetcher } from "@/database/vocabulary/VocabFetcher";
import { VocabAppender } from "@/player/lookup/VocabAppender";
import { AddToController } from "./AddToController";
import { playlistsFor, wordListsFor } from "./addToLists";

const WORD = 1;

/**
 * Titles of the lists that contain the item, in the order in which they are loaded.
 */
const holding = async (controller: AddToController) =>
  (await controller.loadData()).filter(({ isHolding }) => isHolding).map(({ title }) => title);

/**
 * Gives entries such as "favorite 1" for an addition and "favorite 0" for a removal, oldest first.
 */
const changes = () =>
  CurrentDatabase.getColumn("SELECT listtype || ' ' || flag FROM QVOfflineList ORDER BY pk");

beforeEach(async () => {
  await installDatabase();
  await fillDatabase({
    QVLearning: [],
    QVOfflineList: [],
    QVPlaylist: [],
    QVPlaylistItem: [],
    QVVocab: [],
  });
  // Only the official flashcard sets stay, so that a set created by one test doesn't show up in
  // the next.
  await CurrentDatabase.execute("DELETE FROM QVFlashcard WHERE is_official = 0");
});
afterAll(() => DatabaseFactory.forceCloseDatabase());

test("a video can be added to a new playlist and to the favorites", async () => {
  const controller = new AddToController(playlistsFor("video-5"));
  // A blank name creates nothing, which is why only one "playlist 1" is recorded below.
  await controller.addNewGroup("   ");
  await controller.addNewGroup("For the train");
  // Id 0 stands for the favorites here. The first tap adds the video and the second removes it.
  await controller.itemTap(0);
  expect(await holding(controller)).toEqual(["Favorites", "For the train"]);
  expect(await CurrentDatabase.getValue("SELECT items_count FROM QVPlaylist")).toBe(1);
  await controller.itemTap(0);
  expect(await holding(controller)).toEqual(["For the train"]);
  expect(await changes()).toEqual(["playlist 1", "playlist-item 1", "favorite 1", "favorite 0"]);
});

test("a known word moves to the vocabulary when it is added to a flashcard set", async () => {
  const controller = new AddToController(wordListsFor(WORD));
  // Among the word lists, -1 is "Already Known" and 0 is "My Vocab".
  await controller.itemTap(-1);
  expect(await holding(controller)).toEqual(["Already Known"]);
  await controller.addNewGroup("Animals");
  expect(await holding(controller)).toEqual(["My Vocab", "Animals"]);
  const set = (await controller.loadData()).find(({ title }) => title === "Animals")?.id ?? 0;
  // The new set already holds the word, so adding it again must not create a second row.
  await controller.lists.addItem(set);
  const words = "SELECT definition FROM QVFlashcardWord WHERE flashcard = ?";
  expect(await CurrentDatabase.getColumn(words, [set])).toEqual([WORD]);
  await controller.itemTap(set);
  await controller.itemTap(0);
  expect(await holding(controller)).toEqual([]);
  expect(await changes()).toEqual(["now-learning 1", "now-learning 1"]);
});

test("adding a word to a list doesn't change which video the word came from", async () => {
  const VIDEO = 9;
  await fillDatabase({ QVDefinition: [{ pk: WORD, use_examples: 1, has_examples: 1 }] });
  // True only while the vocabulary holds the word with this video as its source.
  const isKept = () =>
    new VocabFetcher().isDefinitionExistsInVocab(WORD, User.getCurrent().id, VIDEO);
  const controller = new AddToController(wordListsFor(WORD));
  const appender = new VocabAppender(WORD);
  await appender.add(VIDEO);
  await controller.addNewGroup("Animals");
  expect(await isKept()).toBe(true);
  await appender.remove();
  const shown = VocabAddedStore.getState().vocabData;
  // The word was removed, so this tap adds it anew without a video. The store must also get a new
  // object, as the comparison by identity below checks.
  await controller.itemTap(0);
  expect(await isKept()).toBe(false);
  expect(VocabAddedStore.getState().vocabData).not.toBe(shown);
});

test("two quick taps on a list cancel each other out", async () => {
  const controller = new AddToController(playlistsFor("flashcard-6"));
  // Both taps start before either has finished. They have to take effect in turn, the first adding
  // and the second removing; if both saw the same state, the changes would be "favorite 1" twice.
  await Promise.all([controller.itemTap(0), controller.itemTap(0)]);
  expect(await holding(controller)).toEqual([]);
  // An unknown id is rejected and leaves no recorded change.
  await expect(controller.itemTap(99)).rejects.toThrow("Can't find playlist");
  expect(await changes()).toEqual(["favorite 1", "favorite 0"]);
});
