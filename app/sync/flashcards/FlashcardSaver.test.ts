/*
 * Creates a set with a word and a subscription in a test database, then lets the saver replace its
 * temporary ID with the server's.
 */
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { DatabaseToolsFactory } from "@/database/DatabaseToolsFactory";
import { installDatabase } from "@/database/testing/installDatabase";
import { FlashcardSaver } from "./FlashcardSaver";

afterAll(() => DatabaseFactory.forceCloseDatabase());

test("a new flashcard set keeps its name and its word if the server only returns an ID", async () => {
  await installDatabase();
  const { inserter, remover, updater } = await DatabaseToolsFactory.getAllTools();
  const saver = new FlashcardSaver(inserter, remover, updater);
  const alias = await saver.addFlashcard("Mine", 1);
  await saver.addItemToFlashcard(alias, 7);
  await saver.subscribeUserToFlashcard(alias);
  // The entry has an alias but no name or words, so the saver only renumbers the stored rows and
  // doesn't overwrite the set.
  const numbering = { actions: { official: [], user: [{ id: 3000, alias }] } };
  // The server may send the same response twice.
  for (let answer = 0; answer < 2; answer++) {
    // In the second round, set 3000 already exists and no subscription has the temporary ID any
    // more, so nothing stored under 3000 may be deleted.
    await saver.saveFromServer(numbering);
    // The joins only yield a row if the set, its word and its subscription have all moved to the
    // same ID.
    const sets = await CurrentDatabase.getList(
      `SELECT f.pk, name, definition FROM QVFlashcard f JOIN QVFlashcardWord ON flashcard = f.pk
       JOIN QVUserFlashcard u ON u.pk = f.pk WHERE is_official = 0`,
    );
    expect(sets).toEqual([{ pk: 3000, name: "Mine", definition: 7 }]);
  }
});
